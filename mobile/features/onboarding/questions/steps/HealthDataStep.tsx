import { HealthPermissionsContent } from '#/features/health/access/HealthPermissionsContent';

interface HealthDataStepProps {
  onContinue: () => void;
  onSkip: () => void;
}

/** Connects the phone's health platform. Its content brings the ways on. */
export const HealthDataStep = (ways: HealthDataStepProps) => <HealthPermissionsContent {...ways} />;
