import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { Button } from '#/components/kit/Button';
import { BottomSheet } from '#/components/sheet/BottomSheet';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { getErrorMessage } from '#/lib/client/apiErrors';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ErrorActions } from './ErrorActions';
import { describeGarminError, isAllUnchanged } from './garminOutcomes';
import { NoticeBody } from './NoticeBody';
import { readGarminError } from './readGarminError';
import { ResultBody } from './ResultBody';
import { TextAction } from './TextAction';
import type { useGarminSend } from './useGarminSend';

interface GarminSendSheetViewProps {
  title: string;
  sending: ReturnType<typeof useGarminSend>;
  onConnection: () => void;
  /** What there is to know and to choose before it is sent. */
  children: ReactNode;
}

/** Leads through one send. */
export function GarminSendSheetView({ title, sending, onConnection, children }: GarminSendSheetViewProps) {
  const { isOpen, close, reset } = sending;
  return (
    <BottomSheet visible={isOpen} onClose={close} onClosed={reset} title={title} showCloseButton>
      <ScrollView contentContainerStyle={styles.content}>
        <Step {...{ sending, onConnection }}>{children}</Step>
      </ScrollView>
    </BottomSheet>
  );
}

function Step({ sending, onConnection, children }: Omit<GarminSendSheetViewProps, 'title'>) {
  const { t } = useLocalization();
  const { state, send, answer, close } = sending;
  const toConnection = () => {
    close();
    onConnection();
  };
  switch (state.at) {
    case 'ready':
      return (
        <>
          {children}
          <Button size="lg" title={t('Send')} onPress={() => send()} />
        </>
      );
    case 'asking':
      return <NoticeBody onAnswer={answer} />;
    case 'sending':
      return <LoadingSpinner minHeight={140} text={t('Sending…')} style={styles.clear} />;
    case 'done': {
      const { partial } = state.outcome;
      return (
        <>
          <ResultBody outcome={state.outcome} />
          {partial ? (
            <ErrorActions error={partial.error} onRetry={() => send()} onConnection={toConnection} />
          ) : (
            <Button size="lg" variant="secondary" title={t('Done')} onPress={close} />
          )}
          {isAllUnchanged(state.outcome) && (
            <View style={styles.middle}>
              <TextAction label={t('Send it again')} color="textSecondary" onPress={() => send(true)} />
            </View>
          )}
        </>
      );
    }
    case 'failed': {
      const error = readGarminError(state.failure);
      return (
        <>
          <LiveRegion style={styles.failure}>
            <Icon name="alert-circle-outline" color="warning" />
            <Text variant="bodyLarge" style={styles.fill}>
              {error ? t(describeGarminError(error)) : getErrorMessage(state.failure)}
            </Text>
          </LiveRegion>
          <ErrorActions error={error} onRetry={() => send()} onConnection={toConnection} />
        </>
      );
    }
  }
}

const styles = StyleSheet.create({
  content: { gap: spacing.xl, padding: spacing.lg },
  clear: { backgroundColor: 'transparent' },
  middle: { alignItems: 'center' },
  failure: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  fill: { flex: 1 },
});
