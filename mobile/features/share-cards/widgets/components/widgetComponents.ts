import type { ComponentType } from 'react';
import { BarcodeWidget } from './BarcodeWidget';
import { BodyMapWidget } from './BodyMapWidget';
import { MuscleDistributionWidget } from './MuscleDistributionWidget';
import { ReceiptWidget } from './ReceiptWidget';
import { RouteWidget } from './RouteWidget';
import { SpotlightBannerWidget } from './SpotlightBannerWidget';
import { SportBadgeWidget } from './SportBadgeWidget';
import { VerifiedBadgeWidget } from './VerifiedBadgeWidget';
import { WeeklyStatsBoardWidget } from './WeeklyStatsBoardWidget';
import type { WidgetProps } from './WidgetProps';

/** Stickers with a drawing of their own, by their template's `componentId`. */
export const WIDGET_COMPONENTS: Readonly<Record<string, ComponentType<WidgetProps>>> = {
  spotlight: SpotlightBannerWidget,
  muscles: MuscleDistributionWidget,
  week: WeeklyStatsBoardWidget,
  sport: SportBadgeWidget,
  barcode: BarcodeWidget,
  verified: VerifiedBadgeWidget,
  route: RouteWidget,
  body: BodyMapWidget,
  receipt: ReceiptWidget,
};
