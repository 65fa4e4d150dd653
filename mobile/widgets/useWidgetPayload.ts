import { useEffect, useState } from 'react';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { useToday } from '#/hooks/useToday';
import { type IdleTask, scheduleIdleTask } from '#/lib/idle/scheduleIdleTask';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useAuth } from '#/lib/session/useAuth';
import { onAppPhaseChange } from '#/platform/app-state/appState';
import type { HomeWidget, WidgetPayload } from './HomeWidget';

/** What a widget shows of the signed-in person, built anew whenever that changes. Undefined until it has been read. */
export function useWidgetPayload(widget: HomeWidget): WidgetPayload | undefined {
  const user = useAuth().authData?.userInfo;
  const { effectiveTheme, colorTheme } = useMobileTheme();
  const { language } = useLocalization();
  const today = useToday();
  const [read, setRead] = useState<{ of: HomeWidget; payload: WidgetPayload }>();
  useEffect(() => {
    if (!user) return undefined;
    let waiting: IdleTask | undefined;
    let newest = 0;
    const build = async () => {
      const request = (newest += 1);
      try {
        const theme = { effectiveTheme, colorTheme };
        const payload = await widget.read({ user, theme, now: new Date() });
        if (request === newest) setRead({ of: widget, payload });
      } catch (error) {
        console.warn('[Widgets] The records could not be read:', error); // the next change tries again
      }
    };
    const buildSoon = () => {
      waiting?.cancel();
      waiting = scheduleIdleTask(() => void build());
    };
    const stops = [
      ...widget.follow(today).map((records) => records.subscribe(buildSoon, buildSoon)),
      onAppPhaseChange(buildSoon),
    ];
    return () => {
      newest = Number.POSITIVE_INFINITY;
      waiting?.cancel();
      for (const stop of stops) stop();
    };
    // The texts are in the payload, so another language needs another one.
  }, [colorTheme, effectiveTheme, language, today, user, widget]);
  return read?.of === widget ? read.payload : undefined;
}
