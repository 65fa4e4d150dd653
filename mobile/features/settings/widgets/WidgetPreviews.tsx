import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { Bone } from '#/components/kit/Bone';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { useAwaitsFirstSync } from '#/db/sync/useAwaitsFirstSync';
import { useLocalization } from '#/lib/localization/useLocalization';
import { WidgetPreview } from '#/platform/widgets/WidgetPreview';
import type { HomeWidget, WidgetPayload } from '#/widgets/HomeWidget';
import { useWidgetPayload } from '#/widgets/useWidgetPayload';
import type { PlacedSize } from '#/widgets/widgetSize';

/** A widget in all its sizes, as the home screen would draw it now. */
export function WidgetPreviews({ widget }: { widget: HomeWidget }) {
  const payload = useWidgetPayload(widget);
  const awaitsRecords = useAwaitsFirstSync();
  return (
    <View style={styles.sizes}>
      {widget.sizes.map((size) => (
        <SizedPreview
          key={size.label.source}
          widget={widget}
          payload={awaitsRecords ? undefined : payload}
          size={size}
        />
      ))}
    </View>
  );
}

interface SizedPreviewProps {
  widget: HomeWidget;
  payload: WidgetPayload | undefined;
  size: PlacedSize;
}

function SizedPreview({ widget, payload, size: { label, width, height } }: SizedPreviewProps) {
  const { t } = useLocalization();
  const draw = useCallback(
    (w: number, h: number) => widget.draw(payload ?? widget.fallback, w, h),
    [payload, widget],
  );
  return (
    <View style={styles.size}>
      <Text variant="labelSmall" color="textTertiary">
        {t(label)}
      </Text>
      {payload ? (
        <View testID={`${label.source.toLowerCase()}-widget`}>
          <WidgetPreview width={width} height={height} draw={draw} />
        </View>
      ) : (
        <Bone width={width} height={height} borderRadius={22} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  sizes: { gap: spacing.xl },
  size: { gap: spacing.sm, alignItems: 'center' },
});
