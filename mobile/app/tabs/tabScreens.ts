import type { MainTabParams } from '#/shell/navigation/rootStackParams';
import { mainTabs } from '../routes/mainTabs';
import { toScreens } from '../screens/toScreens';

export const tabScreens = toScreens<keyof MainTabParams>(mainTabs);
