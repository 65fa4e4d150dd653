import type { ClockTime } from '@corvanta/shared/src/utils/clockTime';
import type { SundayFirst } from '@corvanta/shared/src/utils/weekday';

interface PlannedContent {
  /** A second one with the same identifier takes the first one's place. */
  identifier: string;
  title: string;
  body?: string;
  /** The Android channel; "default" unless named. */
  channelId?: string;
  /** It is only of use at once: an iPhone's focus lets it through, and Android puts it off for no battery. */
  isUrgent?: boolean;
  /** What the app is told when the notification arrives or is opened. */
  data: { type: string; deepLinkData?: string };
}

export interface TimedNotification extends PlannedContent {
  atMs: number;
}

export interface RepeatedNotification extends PlannedContent {
  every: RepeatedTime;
}

/** A time of every day, or of one day in each week. */
export interface RepeatedTime extends ClockTime {
  weekday?: SundayFirst | undefined;
}

export type PlannedNotification = TimedNotification | RepeatedNotification;

/** A notification that has arrived. It may come from the server, so its data may be anything. */
export interface ArrivedNotification {
  title?: string | null;
  body?: string | null;
  data: Record<string, unknown>;
}

/** What the person notices of a notification that arrives while the app is open. */
export interface Presentation {
  shows: boolean;
  sounds: boolean;
}

/** A kind of notification that people switch and tune in Android's settings. */
export interface NotificationChannel {
  id: string;
  name: string;
  description?: string;
  importance: 'default' | 'high' | 'max';
  /** Milliseconds of rest and vibration in turn. */
  vibrationPattern?: number[];
  lightColor?: string;
}
