import { useVaviCard } from '../VaviCardContext';
import { WayLine } from '../WayLine';
import { textOption, type WidgetProps } from './WidgetProps';

/** The way as a line. There is never a map under it: a card must not show where somebody lives. */
export function RouteWidget({ template, config, scale }: WidgetProps) {
  const { activity } = useVaviCard();
  const { width, height } = template.defaultRect;
  return (
    <WayLine
      polyline={activity?.routePolyline}
      width={width}
      height={height}
      scale={scale}
      color={textOption(config['color'], '#FFFFFF')}
      strokeWidth={typeof config['strokeWidth'] === 'number' ? config['strokeWidth'] : 12}
      dash={config['lineStyle']}
    />
  );
}
