import type { UserInfo } from '@corvanta/shared/src/account/UserInfo';
import type { Phrase } from '@corvanta/shared/src/localization/phrase';
import type { Live } from '#/db/record/live';
import type { WidgetElement } from '#/platform/widgets/widgetElements';
import type { PlacedSize } from './widgetSize';
import type { WidgetTheme } from './widgetTheme';

/** What the device keeps for a widget: all that it shows, so that it can be drawn while the app is closed. */
export interface WidgetPayload {
  status: string;
  /** When it was built. */
  lastUpdated: string;
  theme: WidgetTheme;
}

/** For whom a widget is built, and when. */
export interface WidgetPerson {
  user: UserInfo;
  theme: WidgetTheme;
  now: Date;
}

/** One of the app's widgets. Its functions are called without a screen, too: they use no hooks. */
export interface HomeWidget<Payload extends WidgetPayload = WidgetPayload> {
  /** Where its payload lies on the device. */
  key: string;
  /** What the phone calls it. */
  name: string;
  title: Phrase;
  sizes: readonly PlacedSize[];
  /** What is shown while nothing is stored. */
  fallback: Payload;
  /** What it shows of the person's own records on the device. */
  read(person: WidgetPerson): Promise<Payload>;
  /** The records that it shows. */
  follow(today: string): readonly Live<unknown>[];
  signedOut(theme: WidgetTheme, now: Date): Payload;
  /** The payload on a later day, whose records can't be read: it has begun with nothing. */
  toNextDay(payload: Payload, now: Date): Payload;
  /** Which payloads look alike. Without it, those that differ in nothing but their age. */
  signatureOf?(payload: Payload): string;
  draw(payload: Payload, width: number, height: number): WidgetElement;
}
