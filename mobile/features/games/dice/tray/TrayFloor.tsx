/*
 * Turns the table's rectangle into one rounded outline and draws the tray from that single path.
 * roundedCorners works in table coordinates, and flatShape then projects its points through the
 * scene, so the curves lean back with the floor. The path is reused as clip, ground, tint and rim,
 * which keeps the four in register. The children lie above the fills and below the rim, so the rim
 * covers the edge where they are cut.
 */
import type { DiceTable } from '@corvanta/shared/src/games/dice/DiceSim';
import { colorWithOpacity } from '@corvanta/shared/src/utils/colour/colorWithOpacity';
import type { ReactNode } from 'react';
import { ClipPath, Defs, G, Path } from 'react-native-svg';
import { useThemeColors } from '#/components/theme/useMobileTheme';
import type { DiceScene } from './diceScene';
import { flatShape } from './drawDice';

const CORNER = 0.34;

interface TrayFloorProps {
  table: DiceTable;
  scene: DiceScene;
  tint: string;
  /** What falls onto the ground, and not beside the tray. */
  children: ReactNode;
}

/** The tray's ground and its rim. Nothing of it moves. */
export function TrayFloor({ table, scene, tint, children }: TrayFloorProps) {
  const { card, borderLight } = useThemeColors();
  const ground = flatShape(scene, roundedCorners(table, table.size * CORNER));
  return (
    <>
      <Defs>
        <ClipPath id="dice-tray">
          <Path d={ground} />
        </ClipPath>
      </Defs>
      <Path d={ground} fill={card} />
      <Path d={ground} fill={colorWithOpacity(tint, 0.1)} />
      <G clipPath="url(#dice-tray)">{children}</G>
      <Path d={ground} fill="none" stroke={borderLight} strokeWidth={2} />
    </>
  );
}

function roundedCorners({ left, right, top, bottom }: DiceTable, radius: number) {
  const corners = [
    [right - radius, bottom - radius],
    [left + radius, bottom - radius],
    [left + radius, top + radius],
    [right - radius, top + radius],
  ] as const;
  return corners.flatMap(([x, y], corner) =>
    [0, 1, 2, 3, 4, 5, 6].map((step) => {
      // The order of corners must follow the quarter turns, with y growing downwards. For corner 1
      // at step 3 the angle is 1.5 × 90 = 135 degrees, which points left and down, as the bottom
      // left needs.
      const angle = ((corner + step / 6) * Math.PI) / 2;
      return [x + radius * Math.cos(angle), y + radius * Math.sin(angle)] as const;
    }),
  );
}
