import { Children, Fragment, type ReactNode, isValidElement, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMobileTheme } from '../theme/useMobileTheme';
import { Text } from '../type/Text';
import { displayFontStyle } from '../type/themeFontStyle';
import { spacing } from '../type/tokens';
import { utilityStyle } from '../type/utilityStyle';

interface MenuSectionProps {
  title?: string | undefined;
  titleRight?: ReactNode;
  titleAccessory?: ReactNode;
  tone?: 'card' | 'surface' | undefined;
  /** A class for the margin at both sides. */
  margin?: string | undefined;
  /** A class for the margin below. */
  marginBottom?: string | undefined;
  /** How far in the lines between the rows begin. */
  dividerInset?: number | undefined;
  children?: ReactNode;
}

/** A card with a title and rows with lines between them. */
export const MenuSection = memo(function MenuSection({
  title,
  titleRight,
  titleAccessory,
  tone = 'card',
  margin = 'mx-4',
  marginBottom = 'mb-4',
  dividerInset = 64,
  children,
}: MenuSectionProps) {
  const { colors, themeShape, themeFont } = useMobileTheme();
  const titleStyle = displayFontStyle(themeFont, 13);
  const rows = Children.toArray(children);
  return (
    <View style={utilityStyle(marginBottom)}>
      {title ? (
        <View style={styles.header}>
          <View style={styles.titleSide}>
            <Text
              variant="labelSmall"
              role="heading"
              color="textSecondary"
              style={[titleStyle, styles.shrink]}
            >
              {title}
            </Text>
            {titleAccessory}
          </View>
          {typeof titleRight === 'string' ? (
            <Text variant="labelSmall" color="textSecondary" style={titleStyle}>
              {titleRight}
            </Text>
          ) : (
            titleRight
          )}
        </View>
      ) : null}
      <View
        style={[
          styles.card,
          utilityStyle(margin),
          { borderRadius: themeShape.radii.lg, backgroundColor: colors[tone] },
          tone === 'card' && { borderWidth: 1, borderColor: colors.border },
        ]}
      >
        {rows.map((row, index) => (
          // A row keeps its state when one above it comes or goes.
          <Fragment key={isValidElement(row) ? row.key : index}>
            {index > 0 && (
              <View style={{ height: 1, marginLeft: dividerInset, backgroundColor: colors.borderLight }} />
            )}
            {row}
          </Fragment>
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: spacing.sm,
    paddingHorizontal: spacing.lg,
  },
  titleSide: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    paddingRight: spacing.sm,
  },
  shrink: { flexShrink: 1 },
  card: { overflow: 'hidden' },
});
