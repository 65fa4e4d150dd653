import type { MainTabParams } from '#/shell/navigation/rootStackParams';
import { mainTabs } from '../routes/mainTabs';
import { toScreens } from '../screens/toScreens';
import { ComingTab } from './TabTitle';

export const tabScreens = toScreens<keyof MainTabParams>(mainTabs, ComingTab);
