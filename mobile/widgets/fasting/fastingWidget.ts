import { phrase } from '@corvanta/shared/src/localization/phrase';
import { readFastingConfig } from '@corvanta/shared/src/food/nutrition/fasting/fasting';
import { observeLocalActiveTarget, readLocalActiveTarget } from '#/db/nutrition/nutritionTables';
import type { HomeWidget } from '../HomeWidget';
import { ANDROID_FASTING_WIDGET_STORAGE_KEY } from '../widgetKeys';
import { isCompactAndroidWidget } from '../widgetSize';
import { FALLBACK_WIDGET_THEME } from '../widgetTheme';
import { FastingAndroidWidget } from './FastingAndroidWidget';
import { buildFastingTimeline, buildNotEnabledData, type FastingWidgetData } from './fastingTimeline';

const HALF_DAY_MS = 43_200_000;

/** Whether somebody eats or fasts now, and when that changes. */
export const fastingWidget: HomeWidget<FastingWidgetData> = {
  key: ANDROID_FASTING_WIDGET_STORAGE_KEY,
  name: 'FastingWidget',
  title: phrase('Eating window'),
  sizes: [
    { label: phrase('Small', 'widget'), width: 180, height: 84 },
    { label: phrase('Medium', 'widget'), width: 320, height: 180 },
  ],
  fallback: buildNotEnabledData(FALLBACK_WIDGET_THEME, 0),
  async read({ theme, now }) {
    const config = readFastingConfig(await readLocalActiveTarget());
    const [current] = config?.enabled ? buildFastingTimeline(config, theme, now.getTime()) : [];
    return current?.props ?? buildNotEnabledData(theme, now.getTime());
  },
  follow: () => [observeLocalActiveTarget()],
  // The hours are nobody's secret, but they are a person's.
  signedOut: (theme, now) => buildNotEnabledData(theme, now.getTime()),
  toNextDay: (data) => data,
  /** The phase is worked out when the widget is drawn, so twice a day is enough. */
  signatureOf({ status, eatStartMinutes, eatEndMinutes, lastUpdated, theme }) {
    const look = [theme.effectiveTheme, theme.colorTheme];
    if (status === 'notEnabled') return [status, ...look].join('|');
    const bucket = Math.floor(Date.parse(lastUpdated) / HALF_DAY_MS);
    return [status, eatStartMinutes, eatEndMinutes, ...look, bucket].join('|');
  },
  draw: (data, width, height) =>
    FastingAndroidWidget(data, width, isCompactAndroidWidget(height), Date.now()),
};
