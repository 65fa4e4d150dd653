/** What a person did on one day, whatever counted it. A metric is absent or null when nothing measured it. */
export interface DailyActivity extends DailyMetrics {
  dailyActivityId: string;
  creatorProfileId: string;
  /** The local day, YYYY-MM-DD. */
  activityDate: string;
  /** The millilitres of each drink, by an id of its own, so that drinks logged on two devices add up. */
  drinks?: Readonly<Record<string, number>>;
  /** When a device last took over measured figures. */
  measuredAt?: string;
  updatedAt?: string;
  /** The server version that this copy rests on. */
  serverUpdatedAt?: string | null;
}

export interface DailyMetrics {
  steps?: number | null;
  waterMl?: number | null;
  activeEnergyKcal?: number | null;
  exerciseMinutes?: number | null;
  standMinutes?: number | null;
  distanceMeters?: number | null;
  /** Where the numbers came from, such as "HEALTH_CONNECT". */
  source?: string | null;
}
