import type { GarminError } from '@corvanta/shared/src/health/GarminSend';
import { GARMIN_CONNECT_NAME } from '@corvanta/shared/src/health/garminNames';
import { Button } from '#/components/kit/Button';
import { useLocalization } from '#/lib/localization/useLocalization';

interface ErrorActionsProps {
  error: GarminError | null;
  onRetry: () => unknown;
  /** Leads to where the connection is looked after. */
  onConnection: () => void;
}

/** The way on after a send that failed. Some failures have none. */
export function ErrorActions({ error, onRetry, onConnection }: ErrorActionsProps) {
  const { t } = useLocalization();
  if (error && HOPELESS.includes(error.code)) return null;
  return error && AT_THE_CONNECTION.includes(error.code) ? (
    <Button size="lg" title={t('Open {name}', { name: GARMIN_CONNECT_NAME })} onPress={onConnection} />
  ) : (
    <Button size="lg" title={t('Try again')} onPress={() => onRetry()} />
  );
}

/** The same thing would be refused again, at least for now. */
const HOPELESS: readonly GarminError['code'][] = [
  'garmin_rate_limited',
  'garmin_validation_error',
  'garmin_too_many_steps',
];
const AT_THE_CONNECTION: readonly GarminError['code'][] = [
  'garmin_not_connected',
  'garmin_permission_missing',
];
