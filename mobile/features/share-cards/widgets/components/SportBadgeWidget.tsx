import { phrase } from '@corvanta/shared/src/localization/phrase';
import { SPORT_NAMES } from '@corvanta/shared/src/share-cards/data/sportNames.table';
import { StyleSheet, View } from 'react-native';
import { CardText } from '../CardText';
import { useVaviCard } from '../VaviCardContext';
import { textOption, type WidgetProps } from './WidgetProps';

const LIGHT = '#FFFFFF';
const DARK = '#0E0E10';
const PADDING = { across: 30, down: 12 };

/** The name of the sport on a pill. */
export function SportBadgeWidget({ template, config, scale }: WidgetProps) {
  const { activity, t } = useVaviCard();
  const { activityId, activityType = 'OTHER' } = activity ?? {};
  const chosen = textOption(config['label'], 'auto');
  const name = SPORT_NAMES[activityId ?? ''] ?? SPORT_NAMES[activityType] ?? phrase('Train', 'sport');
  const isDark = config['dark'] === true;
  return (
    <View
      style={[
        styles.pill,
        {
          paddingHorizontal: PADDING.across * scale,
          paddingVertical: PADDING.down * scale,
          backgroundColor: isDark ? DARK : LIGHT,
        },
      ]}
    >
      <CardText
        text={chosen === 'auto' ? t(name) : chosen}
        font={{
          family: 'Inter-ExtraBold',
          size: 40,
          weight: 800,
          letterSpacing: 5,
          color: isDark ? LIGHT : DARK,
        }}
        scale={scale}
        width={template.defaultRect.width - 2 * PADDING.across}
        height={48}
        uppercase
        hugs
      />
    </View>
  );
}

const styles = StyleSheet.create({ pill: { alignSelf: 'center', borderRadius: 999 } });
