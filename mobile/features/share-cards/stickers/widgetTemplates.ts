import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import type { VaviDataField, VaviFont, VaviRect } from '@corvanta/shared/src/share-cards/VaviPreset';
import type {
  VaviComponentWidget,
  VaviTextWidget,
  VaviWidgetTemplate,
} from '@corvanta/shared/src/share-cards/widgets/VaviWidget';
import {
  accentColour,
  ALIGNMENT,
  BADGE_TEXT,
  CAPTION,
  DARK,
  FACE,
  LIGHT_GROUND,
  LINE,
  ownColour,
  SURFACE,
  textColour,
  THICKNESS,
} from './widgetOptions';

const WHITE = '#FFFFFF';
const GOLD = '#FFD60A';
const QUIET = 'rgba(255,255,255,0.72)';

const font = (family: string, size: number, color = WHITE, rest: Partial<VaviFont> = {}): VaviFont => ({
  family,
  size,
  weight: 400,
  color,
  ...rest,
});

const data = (source: string, own: VaviFont, rest: Partial<VaviDataField> = {}): VaviDataField => ({
  source,
  font: own,
  ...rest,
});
const fixed = (text: string | Phrase, own: VaviFont): VaviDataField => ({
  source: 'static',
  text,
  font: own,
});

const CAPITALS = { textTransform: 'uppercase' } as const;

/** In the middle of the card, a little above or below its centre. */
const middle = (width: number, height: number, y = 960): VaviRect => ({
  x: (1080 - width) / 2,
  y: y - height / 2,
  width,
  height,
});

const TEXT_OPTIONS = [FACE, textColour(WHITE), ALIGNMENT];

type TextSticker = Pick<VaviTextWidget, 'id' | 'name' | 'icon' | 'fields' | 'defaultRect'> &
  Partial<VaviTextWidget>;

const written = (sticker: TextSticker): VaviTextWidget => ({
  kind: 'text',
  layout: 'column',
  gap: 22,
  fitContent: true,
  configOptions: [...TEXT_OPTIONS, ...(sticker.background ? [SURFACE] : [])],
  defaultConfig: {},
  ...sticker,
});

const LABEL = font('Inter-Bold', 26, QUIET, { letterSpacing: 5 });

/** A number under its name. */
const figure = (id: string, name: Phrase, icon: string, source: string, family: string, label: Phrase) =>
  written({
    id,
    name,
    icon,
    defaultRect: middle(560, 190),
    fields: [{ ...fixed(label, LABEL), ...CAPITALS }, data(source, font(family, 104))],
  });

const drawn = (sticker: Omit<VaviComponentWidget, 'kind' | 'defaultConfig'>): VaviComponentWidget => ({
  kind: 'component',
  defaultConfig: {},
  ...sticker,
});

const GLASS = { color: 'rgba(12,12,16,0.72)', padding: 28, borderRadius: 36 };

/** Everything that can be stuck on a card. The ids decide which faces a sticker is offered in. */
export const widgetTemplates: readonly VaviWidgetTemplate[] = [
  written({
    id: 'widget-text',
    name: phrase('Text'),
    icon: 'text',
    defaultRect: middle(860, 240),
    fields: [data('caption', font('Inter-ExtraBold', 84, WHITE, { lineHeight: 98 }))],
    allowMultiple: true,
  }),
  written({
    id: 'widget-activity-title',
    name: phrase('Title'),
    icon: 'text-outline',
    defaultRect: middle(900, 320, 420),
    gap: 26,
    fields: [
      data('activityType', font('Inter-Bold', 30, GOLD, { letterSpacing: 7 }), CAPITALS),
      data('workoutTitle', font('CV-ClashDisplay', 84, WHITE, { lineHeight: 94 })),
    ],
    configOptions: [...TEXT_OPTIONS, accentColour(GOLD)],
  }),
  written({
    id: 'widget-distance-hero',
    name: phrase('Distance'),
    icon: 'navigate-outline',
    defaultRect: middle(880, 330),
    gap: 30,
    fields: [
      data('distanceNumber', font('CV-Anton', 300)),
      data('distanceUnit', font('Inter-ExtraBold', 44, GOLD, { letterSpacing: 18 }), CAPITALS),
    ],
    configOptions: [...TEXT_OPTIONS, accentColour(GOLD)],
  }),
  written({
    id: 'widget-volume-hero',
    name: phrase('Volume'),
    icon: 'barbell-outline',
    defaultRect: middle(900, 330),
    gap: 30,
    fields: [
      data('volumeNumber', font('CV-Anton', 280)),
      data('volumeUnit', font('Inter-ExtraBold', 44, GOLD, { letterSpacing: 18 }), CAPITALS),
    ],
    configOptions: [...TEXT_OPTIONS, accentColour(GOLD)],
  }),
  figure('widget-pace', phrase('Pace'), 'speedometer-outline', 'pace', 'CV-Graduate', phrase('Avg pace')),
  figure('widget-time', phrase('Time'), 'time-outline', 'durationClock', 'CV-BankGothic', phrase('Time')),
  figure(
    'widget-climb',
    phrase('Climb'),
    'trending-up-outline',
    'elevationGain',
    'CV-Staatliches',
    phrase('Climb'),
  ),
  figure(
    'widget-heart',
    phrase('Heart rate'),
    'heart-outline',
    'averageHeartRate',
    'CV-Audiowide',
    phrase('Avg heart rate'),
  ),
  figure('widget-energy', phrase('Energy'), 'flame-outline', 'energy', 'CV-BlackOpsOne', phrase('Energy')),
  written({
    id: 'widget-best-set',
    name: phrase('Best set'),
    icon: 'trophy-outline',
    defaultRect: middle(760, 250),
    background: { ...GLASS, padding: 40 },
    fields: [
      { ...fixed(phrase('Best set'), font('Inter-Bold', 26, GOLD, { letterSpacing: 5 })), ...CAPITALS },
      data('bestSetExercise', font('Inter-Bold', 40)),
      data('bestSet', font('CV-Anton', 92)),
    ],
    configOptions: [...TEXT_OPTIONS, accentColour(GOLD), SURFACE],
  }),
  written({
    id: 'widget-new-pr',
    name: phrase('New record'),
    icon: 'ribbon-outline',
    defaultRect: { ...middle(640, 240), y: 620 },
    background: { color: GOLD, padding: 36, borderRadius: 24 },
    gap: 24,
    fields: [
      {
        ...fixed(phrase('New record'), font('Inter-ExtraBold', 28, '#0E0E10', { letterSpacing: 6 })),
        ...CAPITALS,
      },
      data('topPRValue', font('CV-Anton', 110, '#0E0E10')),
      data('topPRExercise', font('Inter-Bold', 32, '#0E0E10')),
    ],
    configOptions: [FACE, textColour('#0E0E10'), SURFACE],
  }),
  written({
    id: 'widget-muscle-groups',
    name: phrase('Muscle groups'),
    icon: 'body-outline',
    defaultRect: middle(860, 110),
    background: { ...GLASS, borderRadius: 60 },
    fields: [data('muscleGroups', font('Inter-Bold', 38, WHITE, { letterSpacing: 1 }))],
  }),
  written({
    id: 'widget-date-mono',
    name: phrase('Date'),
    icon: 'calendar-outline',
    defaultRect: middle(760, 90),
    layout: 'row',
    fields: [
      data('date', font('CV-SpecialElite', 48)),
      fixed('  ·  ', font('CV-SpecialElite', 48)),
      data('startTime', font('CV-SpecialElite', 48)),
    ],
  }),
  written({
    id: 'widget-place-serif',
    name: phrase('Place'),
    icon: 'location-outline',
    defaultRect: middle(800, 150),
    fields: [data('location', font('CV-AbrilFatface', 104))],
  }),
  written({
    id: 'widget-weekday',
    name: phrase('Day of the week'),
    icon: 'today-outline',
    defaultRect: { ...middle(800, 190), y: 240 },
    fields: [data('weekday', font('CV-Pacifico', 128))],
  }),
  drawn({
    id: 'widget-numbers',
    name: phrase('Your numbers'),
    icon: 'stats-chart-outline',
    componentId: 'spotlight',
    defaultRect: middle(960, 250, 1600),
    background: { ...GLASS, padding: 24 },
    configOptions: [FACE, SURFACE],
  }),
  drawn({
    id: 'widget-route',
    name: phrase('Route'),
    icon: 'map-outline',
    componentId: 'route',
    defaultRect: middle(620, 620),
    configOptions: [ownColour(WHITE), LINE, THICKNESS],
  }),
  drawn({
    id: 'widget-body',
    name: phrase('Muscle map'),
    icon: 'body-outline',
    componentId: 'body',
    defaultRect: middle(880, 800),
    configOptions: [],
  }),
  drawn({
    id: 'widget-receipt',
    name: phrase('Receipt'),
    icon: 'receipt-outline',
    componentId: 'receipt',
    defaultRect: middle(520, 860),
    configOptions: [],
  }),
  drawn({
    id: 'widget-muscles',
    name: phrase('Muscle radar'),
    icon: 'analytics-outline',
    componentId: 'muscles',
    defaultRect: middle(720, 720),
    configOptions: [accentColour('#FFBF00'), LIGHT_GROUND],
  }),
  drawn({
    id: 'widget-week',
    name: phrase('This week'),
    icon: 'calendar-number-outline',
    componentId: 'week',
    defaultRect: middle(920, 400),
    background: GLASS,
    configOptions: [FACE, accentColour(GOLD), SURFACE],
  }),
  drawn({
    id: 'widget-sport',
    name: phrase('Sport'),
    icon: 'pricetag-outline',
    componentId: 'sport',
    defaultRect: { ...middle(460, 84), y: 200 },
    configOptions: [BADGE_TEXT, DARK],
  }),
  drawn({
    id: 'widget-barcode',
    name: phrase('Barcode'),
    icon: 'barcode-outline',
    componentId: 'barcode',
    defaultRect: middle(400, 170, 1640),
    configOptions: [ownColour(WHITE), CAPTION],
  }),
  drawn({
    id: 'widget-verified',
    name: phrase('Seal'),
    icon: 'checkmark-circle-outline',
    componentId: 'verified',
    defaultRect: middle(200, 200),
    configOptions: [ownColour('#0A84FF')],
    allowMultiple: true,
  }),
];
