import { Children, type ReactElement, type ReactNode, cloneElement, isValidElement } from 'react';
import { FlatList, ScrollView, SectionList, type StyleProp, type ViewStyle } from 'react-native';

interface ScrollBodyProps {
  horizontal?: boolean | null;
  nestedScrollEnabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

const SHRINK: ViewStyle = { flexShrink: 1, minHeight: 0 };

/** Lets the scrolling children of a sheet shrink to its height and scroll there, in place of pushing it taller or moving it. */
export const shrinkScrollBody = (children: ReactNode): ReactNode =>
  Children.map(children, (child) =>
    isScrollBody(child) && !child.props.horizontal
      ? cloneElement(child, { style: [SHRINK, child.props.style], nestedScrollEnabled: true })
      : child,
  );

const isScrollBody = (child: ReactNode): child is ReactElement<ScrollBodyProps> =>
  isValidElement(child) &&
  (child.type === ScrollView || child.type === FlatList || child.type === SectionList);
