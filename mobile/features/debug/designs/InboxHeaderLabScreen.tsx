/*
 * Compares three inbox headers on one page. The chips choose a row of HEADER_STATES by its title,
 * and variants B and C draw that row's state in the same theme colors. Variant A is the app's own
 * InboxDoorButton and is handed only a color, so the chips pass nothing on to it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ChipRow } from '#/components/inputs/ChipRow';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import { spacing } from '#/components/type/tokens';
import { InboxDoorButton } from '#/features/chat/door/InboxDoorButton';
import { LabPage } from '#/features/debug/kit/LabPage';
import { HEADER_STATES } from './inbox/headerStates.table';
import { VariantBlock } from './inbox/HeaderStrip';
import { VariantB } from './inbox/VariantB';
import { VariantC } from './inbox/VariantC';

const TITLES = HEADER_STATES.map(({ title }) => title);

/** How a header could tell who has written. */
export function InboxHeaderLabScreen() {
  const { text, card, primaryText } = useThemeColors();
  // Opens on the third row; with fewer rows no chip would be selected at first.
  const [title, setTitle] = useState(TITLES[2]);
  // A title that isn't found gives an empty state, so B and C still have something to draw.
  const state = HEADER_STATES.find((one) => one.title === title)?.state ?? { faces: [], count: 0 };
  return (
    <LabPage title="Inbox headers">
      <ChipRow
        chips={TITLES}
        accent={primaryText}
        selected={title}
        onSelect={setTitle}
        style={styles.chips}
      />
      <VariantBlock title="A · Today’s" tagline="One icon and one number, with what is new for you now">
        <InboxDoorButton color={text} />
      </VariantBlock>
      <VariantBlock title="B · Ziv apart" tagline="Ziv’s conversation has a chip, and isn’t counted again">
        <VariantB state={state} ink={text} ring={card} />
      </VariantBlock>
      <VariantBlock title="C · Faces" tagline="Who has written last, and no number at all">
        <VariantC state={state} ink={text} ring={card} />
      </VariantBlock>
    </LabPage>
  );
}

const styles = StyleSheet.create({ chips: { marginBottom: spacing.xl } });
