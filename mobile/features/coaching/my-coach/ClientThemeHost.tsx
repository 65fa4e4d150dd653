import { coachThemePolicy, type CoachThemeSettings, themeToApply } from '#/components/theme/coachThemes';
import { useMobileTheme } from '#/components/theme/useMobileTheme';
import { commitThemeSelection } from '#/features/settings/appearance/commitThemeSelection';
import { themeLimits } from '#/features/settings/appearance/themeLimits';
import { useEffect, useEffectEvent, useMemo } from 'react';
import { useCoachAccountFlag } from '../data/coachAccountFlag';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';

export interface ClientThemeProps {
  relationshipId: string;
  settings: CoachThemeSettings;
}

/** Keeps a client to the themes of their coach. The one to start with comes once: then it is theirs to change. */
export function ClientThemeHost({ relationshipId, settings }: ClientThemeProps) {
  const theme = useMobileTheme();
  const policy = useMemo(() => coachThemePolicy(settings), [settings]);
  const [hasStarted, markStarted] = useCoachAccountFlag('start-theme', relationshipId);
  const next = hasStarted === null ? null : themeToApply(theme.colorTheme, policy, !hasStarted);
  useEffect(() => themeLimits.fill({ policy }), [policy]);
  const apply = useEffectEvent(async (id: string | null) => {
    // Without its letters a theme waits for the next start.
    if (id) await commitThemeSelection(id, theme).catch(reportUnexpected);
    if (policy.defaultTheme) markStarted();
  });
  useEffect(() => {
    if (hasStarted !== null && (next || !hasStarted)) void apply(next);
  }, [hasStarted, next]);
  return null;
}
