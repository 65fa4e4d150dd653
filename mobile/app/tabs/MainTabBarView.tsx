import { GlassTabBarView } from '#/components/tab-bar/GlassTabBarView';
import { usePerfDebugFlag } from '#/lib/flags/perfDebugFlags';
import { MAIN_DESTINATIONS, type MainDestination } from '#/shell/navigation/mainDestinations';
import { InkCapsuleTabBarView } from './InkCapsuleTabBarView';
import { type MainTabLook, useMainGlassTabItems } from './useMainGlassTabItems';

export interface MainTabBarViewProps extends MainTabLook {
  activeKey: string;
  /** A bar without it is a picture of one. */
  onSelect?: ((destination: MainDestination) => void) | undefined;
}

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
