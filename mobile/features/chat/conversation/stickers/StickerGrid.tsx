import { CHAT_STICKERS } from '@corvanta/shared/src/chat/stickers.table';
import { StyleSheet, View } from 'react-native';
import { Emoji } from '#/components/emoji/Emoji';
import { PressableScale } from '#/components/press/PressableScale';
import { SEVENTH } from '#/components/type/tokens';

/** All stickers, to pick one. */
export const StickerGrid = ({ onPick }: { onPick: (stickerId: string) => void }) => (
  <View style={styles.grid}>
    {CHAT_STICKERS.map(({ id, glyph }) => (
      <PressableScale
        key={id}
        accessibilityRole="button"
        accessibilityLabel={glyph}
        scaleTo={0.82}
        onPress={() => onPick(id)}
        style={styles.cell}
      >
        <Emoji emoji={glyph} size={36} />
      </PressableScale>
    ))}
  </View>
);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: SEVENTH, height: 52, alignItems: 'center', justifyContent: 'center' },
});
