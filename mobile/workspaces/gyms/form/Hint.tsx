import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Text } from '#/components/type/Text';

interface HintProps {
  children: string;
  tone?: 'quiet' | 'danger';
}

/** A line below a field, which is read out when it changes. */
export const Hint = ({ children, tone = 'quiet' }: HintProps) => (
  <LiveRegion>
    <Text variant="caption" color={tone === 'danger' ? 'error' : 'textTertiary'}>
      {children}
    </Text>
  </LiveRegion>
);
