import { getMuscleGroupUsageFromMuscleData } from '@corvanta/shared/src/body/muscles/muscleGroups';
import type { CardContext } from '@corvanta/shared/src/share-cards/CardContext';
import { cardFigures } from '@corvanta/shared/src/share-cards/data/cardFigures';
import type { VaviWidgetTemplate } from '@corvanta/shared/src/share-cards/widgets/VaviWidget';
import { hasResolvedDataField, isDataField } from '@corvanta/shared/src/share-cards/widgets/widgetFields';
import { MIN_RADAR_AXES } from '../widgets/radarAxes';
import { widgetTemplates } from './widgetTemplates';

/** Stickers with a drawing of their own that not every card can fill. */
const HAS_SOMETHING: Readonly<Record<string, (card: CardContext) => boolean>> = {
  spotlight: (card) => cardFigures(card).length > 0,
  route: ({ activity }) => Boolean(activity?.routePolyline?.trim()),
  muscles: ({ workout }) =>
    getMuscleGroupUsageFromMuscleData(workout.muscleUsage ?? []).length >= MIN_RADAR_AXES,
  body: ({ workout }) => Boolean(workout.muscleUsage?.length),
  receipt: (card) => cardFigures(card).length > 0,
  week: ({ activity, weeklyStats }) => !activity && (weeklyStats?.workoutCount ?? 0) > 0,
};

function hasSomething(template: VaviWidgetTemplate, card: CardContext): boolean {
  if (template.kind === 'component') return HAS_SOMETHING[template.componentId]?.(card) ?? true;
  return template.fields.some(
    (field) =>
      field.source === 'caption' ||
      // A unit says nothing without its number.
      (isDataField(field) && !field.source.endsWith('Unit') && hasResolvedDataField(field, card)),
  );
}

/** The stickers that have something to say about this card. */
export const offeredTemplates = (card: CardContext): VaviWidgetTemplate[] =>
  widgetTemplates.filter((template) => hasSomething(template, card));
