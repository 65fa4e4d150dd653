import { Text, type TextProps } from '../type/Text';
import { LiveRegion } from './LiveRegion';

/** Says what went wrong. Screen readers read it as soon as it appears. */
export const Problem = (props: TextProps) => (
  <LiveRegion role="alert">
    <Text color="error" {...props} />
  </LiveRegion>
);
