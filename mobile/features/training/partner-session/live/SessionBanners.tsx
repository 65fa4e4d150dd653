import {
  nextCelebratedPartner,
  shouldDetachAfterDeparture,
} from '@corvanta/shared/src/training/partner-session/sessionRules';
import type { SessionPartner } from '@corvanta/shared/src/training/partner-session/SessionPartner';
import { formatDurationReadable } from '@corvanta/shared/src/training/measurements/measurementDuration';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { spacing } from '#/components/type/tokens';
import { haptics } from '#/lib/haptics/haptics';
import { useLocalization } from '#/lib/localization/useLocalization';
import { useExternalStore } from '#/lib/stores/useExternalStore';
import { partnerStore } from '../partnerSessionState';
import { partnerSheetStore } from '../partnerSheetStore';
import { leaveSession, waitForFriends } from '../sessionEngine';
import { useStorePartners } from '../storeHooks';
import { usePartnerPresence } from '../usePartnerPresence';
import { LeaveBanner } from './LeaveBanner';
import { PartnerBanner } from './PartnerBanner';
import { ReconnectPill } from './ReconnectPill';

interface Shown {
  partner: SessionPartner;
  what: 'arrival' | 'finish';
}

const SHOWN_MS = 4500;

/** Tells at the top of the workout who comes, finishes and goes, and when there is no connection. */
export function SessionBanners({ isInView }: { isInView: boolean }) {
  const { t } = useLocalization();
  const { top } = useSafeAreaInsets();
  const { session } = usePartnerPresence();
  const partners = useStorePartners(partnerStore);
  const shown = usePartnerNews(partners, isInView);
  const [staysOpen, setStaysOpen] = useState(false);
  const isAlone = shouldDetachAfterDeparture(partners.map(({ status }) => status));
  // Whoever comes back and goes again is asked for anew.
  if (!isAlone && staysOpen) setStaysOpen(false);
  const leave = useCallback(() => {
    leaveSession();
    void waitForFriends();
  }, []);
  if (!isInView) return null;
  if (session?.phase === 'reconnecting') return <ReconnectPill />;
  return (
    <View pointerEvents="box-none" style={[styles.place, { top: top + 60 }]}>
      {isAlone && !staysOpen ? (
        <LeaveBanner onLeave={leave} onStay={() => setStaysOpen(true)} />
      ) : (
        shown && (
          <PartnerBanner
            key={`${shown.what}${shown.partner.id}`}
            partner={shown.partner}
            title={
              shown.what === 'arrival'
                ? t('You’re training with {name}', { name: shown.partner.name })
                : t('{name} has finished', { name: shown.partner.name })
            }
            detail={shown.what === 'finish' ? describeFinish(shown.partner, t) : undefined}
          />
        )
      )}
    </View>
  );
}

function describeFinish({ completionStats }: SessionPartner, t: ReturnType<typeof useLocalization>['t']) {
  if (!completionStats) return undefined;
  const { durationSeconds, setCount } = completionStats;
  const time = formatDurationReadable(durationSeconds);
  return setCount === 1 ? t('{time}, 1 set', { time }) : t('{time}, {count} sets', { time, count: setCount });
}

/** Somebody who has just come or finished. Who did while the sheet was open or another screen showed is no news later. */
function usePartnerNews(partners: readonly SessionPartner[], isInView: boolean) {
  const isSheetOpen = useExternalStore(partnerSheetStore) !== null;
  const arrived = useRef(new Set<string>());
  const celebrated = useRef(new Set<string>());
  const [shown, setShown] = useState<Shown | null>(null);
  useEffect(() => {
    if (partners.length === 0) arrived.current.clear();
    const present = partners.filter(({ status }) => status === 'active');
    const arrival = present.find(({ id }) => !arrived.current.has(id));
    for (const { id } of present) arrived.current.add(id);
    const finished = nextCelebratedPartner(partners, celebrated.current);
    if (finished) celebrated.current.add(finished.id);
    const news = finished ?? arrival;
    if (!news || !isInView || (isSheetOpen && !finished)) return;
    haptics.success();
    // oxlint-disable-next-line react/set-state-in-effect -- who is new depends on who was there before
    setShown({ partner: news, what: finished ? 'finish' : 'arrival' });
  }, [isInView, isSheetOpen, partners]);
  useEffect(() => {
    if (!shown) return undefined;
    const timer = setTimeout(() => setShown(null), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [shown]);
  return shown;
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: spacing.lg, right: spacing.lg, alignItems: 'center' },
});
