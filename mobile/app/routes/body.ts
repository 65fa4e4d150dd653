import type { ScreenRoutes } from '../screens/route';

const loadLifts = () => import('#/features/body/calculators/MaxLiftCalculator');

export const bodyScreens = {
  WeightHistory: {
    path: 'weight',
    load: async () => (await import('#/features/body/weight/WeightHistoryScreen')).WeightHistoryScreen,
  },
  BodyScan: {
    path: 'body-scan',
    load: async () => (await import('#/features/body/scans/BodyScanScreen')).BodyScanScreen,
  },
  BodyScanCapture: {
    load: async () => (await import('#/features/body/scans/capture/BodyScanCaptureView')).BodyScanCaptureView,
  },
  MuscleRecovery: {
    path: 'muscle-recovery',
    load: async () =>
      (await import('#/features/training/muscle-recovery/MuscleRecoveryScreen')).MuscleRecoveryScreen,
  },
  BreathWork: {
    path: 'breathe',
    load: async () => (await import('#/features/body/breath-work/BreathWorkScreen')).BreathWorkScreen,
  },
  MaxSquat: { path: 'max-squat', load: async () => (await loadLifts()).MaxSquatCalculator },
  MaxBench: { path: 'max-bench', load: async () => (await loadLifts()).MaxBenchCalculator },
  MaxDeadlift: { path: 'max-deadlift', load: async () => (await loadLifts()).MaxDeadliftCalculator },
  EnergyCalculator: {
    path: 'energy',
    load: async () =>
      (await import('#/features/body/calculators/EnergyCalculatorScreen')).EnergyCalculatorScreen,
  },
  HeartRateCalculator: {
    path: 'heart-rate',
    load: async () =>
      (await import('#/features/body/calculators/HeartRateCalculatorScreen')).HeartRateCalculatorScreen,
  },
  PeptideCalculator: {
    path: 'peptide-dose',
    load: async () =>
      (await import('#/features/body/calculators/PeptideCalculatorScreen')).PeptideCalculatorScreen,
  },
} satisfies ScreenRoutes;
