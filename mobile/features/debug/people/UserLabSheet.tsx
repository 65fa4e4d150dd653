import type { UserLab } from '@corvanta/shared/src/account/UserLab';
import { agoLabel } from '@corvanta/shared/src/gyms/agoLabel';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorState } from '#/components/feedback/ErrorState';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { IconHitboxButton } from '#/components/press/IconHitboxButton';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Icon } from '#/components/type/Icon';
import { spacing } from '#/components/type/tokens';
import { EmptyNote } from '#/features/debug/kit/EmptyNote';
import { useGetCreatorProfileLab } from '#/lib/api/hooks/useGetCreatorProfileLab.generated';
import { useLocalization } from '#/lib/localization/useLocalization';
import { copyText } from '#/platform/clipboard/clipboard';
import { LabRow } from './LabRow';
import { LabSection } from './LabSection';
import { copyOfAll, describeDevice, placeLabel, SOURCES } from './labTexts';

/** A device that was signed out a moment ago must not count as active. */
const AS_IT_IS_NOW = { revalidateOnMount: true, dedupingInterval: 0, keepPreviousData: false };
const ALL = '__all__';
const COPIED_FOR_MS = 1600;

interface UserLabSheetProps {
  visible: boolean;
  onClose: () => void;
  creatorProfileId: string;
  displayName?: string | undefined;
}

/** Where somebody is signed in, for those who help them. */
export function UserLabSheet({ visible, onClose, creatorProfileId, displayName }: UserLabSheetProps) {
  const { t } = useLocalization();
  const { data, error, mutate } = useGetCreatorProfileLab(creatorProfileId, { query: AS_IT_IS_NOW });
  const lab = error ? undefined : data?.data;
  const { copiedKey, copy } = useCopy();
  const copyAll = (shown: UserLab) => {
    const devices = shown.appTokens.map((device) => describeDevice(device, t));
    copy(
      ALL,
      copyOfAll(displayName, [
        ['Devices', devices],
        ['Addresses', toAddresses(shown)],
      ]),
    );
  };
  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('Lab')}
      subtitle={displayName}
      maxHeight={0.92}
      headerRight={
        lab && lab.appTokens.length + lab.ipSources.length > 0 ? (
          <IconHitboxButton accessibilityLabel="Copy all" hitSlop={8} onPress={() => copyAll(lab)}>
            <Icon
              name={copiedKey === ALL ? 'checkmark' : 'copy-outline'}
              color={copiedKey === ALL ? 'success' : 'textSecondary'}
            />
          </IconHitboxButton>
        ) : undefined
      }
    >
      <View style={styles.sheet}>
        {lab ? (
          <Sections lab={lab} copiedKey={copiedKey} onCopy={copy} />
        ) : error ? (
          <ErrorState title="The lab could not be read" onRetry={() => void mutate()} />
        ) : (
          <LoadingSpinner />
        )}
      </View>
    </BottomSheet>
  );
}

interface SectionsProps {
  lab: UserLab;
  copiedKey: string | null;
  onCopy: (label: string, text: string) => void;
}

function Sections({ lab, ...copying }: SectionsProps) {
  const { t } = useLocalization();
  return (
    <>
      {lab.appTokens.length === 0 ? (
        <EmptyNote text="They are signed in on no device that we know of." />
      ) : (
        <LabSection title="Devices" count={lab.appTokens.length}>
          {lab.appTokens.map((device) => {
            const { isMuted, ...row } = describeDevice(device, t);
            return (
              <LabRow key={device.appTokenId} {...row} {...copying} tone={isMuted ? 'muted' : 'default'} />
            );
          })}
        </LabSection>
      )}
      {lab.ipSources.length > 0 && (
        <LabSection title="Addresses">
          {toAddresses(lab).map((row) => (
            <LabRow key={row.label} {...row} {...copying} hint={t(agoLabel(row.lastUsedAt))} />
          ))}
        </LabSection>
      )}
      {lab.signupSource && (
        <LabSection title="First seen">
          <LabRow label="By" value={SOURCES[lab.signupSource]} copiedKey={null} />
        </LabSection>
      )}
    </>
  );
}

const toAddresses = ({ ipSources }: UserLab) =>
  ipSources.map(({ source, ip, lastUsedAt }) => ({
    label: SOURCES[source],
    value: placeLabel(ip),
    copyValue: ip.ip,
    lastUsedAt,
  }));

function useCopy() {
  const [copiedKey, setCopied] = useState<string | null>(null);
  useEffect(() => {
    if (copiedKey === null) return undefined;
    const timer = setTimeout(() => setCopied(null), COPIED_FOR_MS);
    return () => clearTimeout(timer);
  }, [copiedKey]);
  const copy = (key: string, text: string) =>
    void copyText(text).then(
      () => setCopied(key),
      () => {},
    );
  return { copiedKey, copy };
}

const styles = StyleSheet.create({
  sheet: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.xl },
});
