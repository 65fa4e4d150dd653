import { GlassTabBarView } from '#/components/tab-bar/GlassTabBarView';
import { usePerfDebugFlag } from '#/lib/flags/perfDebugFlags';
import { MAIN_DESTINATIONS } from '#/shell/navigation/mainDestinations';
import { InkCapsuleTabBarView } from './InkCapsuleTabBarView';
import type { MainTabBarViewProps } from './mainTabLook';
import { useMainGlassTabItems } from './useMainGlassTabItems';

/** The five main tabs on glass, or as the flat bar that drawing speeds are compared with. */
export function MainTabBarView(props: MainTabBarViewProps) {
  const [isInkCapsule] = usePerfDebugFlag('inkCapsuleTabBar');
  return isInkCapsule ? <InkCapsuleTabBarView {...props} /> : <MainGlassTabBar {...props} />;
}

function MainGlassTabBar({ activeKey, onSelect, ...look }: MainTabBarViewProps) {
  const items = useMainGlassTabItems(look);
  const select = (key: string) => {
    const destination = MAIN_DESTINATIONS.find((item) => item.key === key);
    if (destination) onSelect?.(destination);
  };
  return <GlassTabBarView items={items} activeKey={activeKey} onSelect={onSelect && select} />;
}
