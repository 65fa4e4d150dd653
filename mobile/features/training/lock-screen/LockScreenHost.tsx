import { useEffect, useState } from 'react';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { useLocalization } from '#/lib/localization/useLocalization';
import { reportUnexpected } from '#/lib/reporting/reportUnexpected';
import { useAuth } from '#/lib/session/useAuth';
import { findLiveActivityModule } from '#/platform/live-activity/liveActivity';
import type { LiveActivityModule } from '#/platform/live-activity/LiveActivityModule';

/** Shows training on the lock screen of phones that have cards there. */
export function LockScreenHost() {
  const [module] = useState(findLiveActivityModule);
  const { isAuthenticated } = useAuth();
  return module && isAuthenticated ? <Card module={module} /> : null;
}

function Card({ module }: { module: LiveActivityModule }) {
  const { t } = useLocalization();
  const { measurementSystem } = useAuth();
  const { card: background, text, textSecondary, primaryButton, onPrimaryButton } = useThemeColors();
  useEffect(() => {
    const closing = new AbortController();
    const start = async () => {
      const { followTraining } = await import('./followTraining');
      if (closing.signal.aborted) return;
      const colors = {
        background,
        text,
        muted: textSecondary,
        button: primaryButton,
        onButton: onPrimaryButton,
      };
      closing.signal.addEventListener('abort', followTraining(module, { t, measurementSystem, colors }));
    };
    start().catch(reportUnexpected);
    return () => closing.abort();
  }, [background, measurementSystem, module, onPrimaryButton, primaryButton, t, text, textSecondary]);
  return null;
}
