import { useEffect } from 'react';
import { isQuietMoment } from '#/components/sheet/quietMoment';
import { useIsFree } from '#/features/activity/recording/useIsFree';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { isAnythingTicking } from '#/lib/workout-sounds/keepTicking';
import { getAppPhase, onAppPhaseChange } from '#/platform/app-state/appState';
import { restartApp } from '#/platform/restart/restartApp';
import { isInOldTimeZone } from '#/platform/restart/timeZone';

/** Begins the app anew after a flight, or what people log would land on the wrong day. Never while they do something. */
export function TimeZoneHost() {
  const isFree = useIsFree();
  useEffect(() => {
    if (!isFree) return;
    const look = () => {
      const mayRestart = getAppPhase() === 'active' && isQuietMoment() && !isAnythingTicking();
      if (mayRestart && isInOldTimeZone()) restartApp().catch(reportUnexpected);
    };
    look();
    return onAppPhaseChange(look);
  }, [isFree]);
  return null;
}
