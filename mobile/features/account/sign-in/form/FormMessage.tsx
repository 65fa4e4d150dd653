import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Text } from '#/components/type/Text';

export type FormNotice = { kind: 'error' | 'success' | 'waiting'; text: string };

/** The result of the last attempt. Screen readers read it when it changes. */
export const FormMessage = ({ notice }: { notice: FormNotice | null }) => (
  <LiveRegion>
    {notice && (
      <Text color={notice.kind === 'waiting' ? 'textSecondary' : notice.kind} align="center">
        {notice.text}
      </Text>
    )}
  </LiveRegion>
);
