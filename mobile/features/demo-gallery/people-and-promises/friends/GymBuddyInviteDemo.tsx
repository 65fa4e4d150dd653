/*
 * Lets the viewer compose an example invitation from one plan and one time, see it as the friend
 * would, and pretend to send it. Both choices live in the page component and flow down to the
 * chips and the preview, so these always agree. Pressing send just sets a flag that swaps the
 * buttons for a confirmation; no request is made. Closing is left to the onClose callback.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LiveRegion } from '#/components/feedback/LiveRegion';
import { Chip } from '#/components/inputs/Chip';
import { Card } from '#/components/kit/Card';
import { PressableOpacity } from '#/components/press/PressableOpacity';
import { ReasonList } from '#/components/rows/ReasonList';
import { SectionTitle } from '#/components/rows/SectionTitle';
import { Separator } from '#/components/rows/Separator';
import { Icon } from '#/components/type/Icon';
import { Text } from '#/components/type/Text';
import { spacing } from '#/components/type/tokens';
import { DemoButton } from '../../kit/DemoButton';
import { DemoPage } from '../../kit/DemoPage';
import { ExampleNote } from '../../kit/ExampleNote';
import { useShownOnPage } from '../../kit/useShownOnPage';
import { ACCENT_INVITE } from './accents';
import { PLANS, WHENS } from './invitation.table';
import { InvitePreview } from './InvitePreview';

/** An invitation to one thing at one time, which is easier to say yes to than an app. */
export function GymBuddyInviteDemo({ onClose }: { onClose: () => void }) {
  // The union type has to be written out. PLANS is declared as const, so inference from PLANS[0]
  // would accept the first plan alone, and setPlan(each) would not compile for the others.
  // Starting with the first entry means that there is always a plan to preview.
  const [plan, setPlan] = useState<(typeof PLANS)[number]>(PLANS[0]);
  // Holds the whole entry and not just its key, because the preview and the confirmation both need
  // its line. The chips compare by key.
  const [when, setWhen] = useState<(typeof WHENS)[number]>(WHENS[0]);
  // Goes from false to true and is not set back while the page is mounted. The chips stay usable
  // afterwards, so picking another time also changes the sentence in the confirmation.
  const [isSent, setSent] = useState(false);
  return (
    <DemoPage
      onClose={onClose}
      title="Bring somebody along"
      lead="Ask for one thing at one time. It is easier to say yes to."
    >
      <View style={styles.meta}>
        <Icon name="people-outline" size={16} color="textSecondary" />
        <Text variant="bodySmall" color="textSecondary">
          For one person · takes ten seconds
        </Text>
      </View>
      <Card>
        <Field label="What" hint="Something that you both can do">
          {PLANS.map((each) => (
            <Chip
              key={each.key}
              label={each.label}
              accent={ACCENT_INVITE}
              active={plan.key === each.key}
              onPress={() => setPlan(each)}
            />
          ))}
        </Field>
        <Separator />
        <Field label="When" hint="They can suggest another time">
          {WHENS.map((each) => (
            <Chip
              key={each.key}
              label={each.label}
              accent={ACCENT_INVITE}
              active={when.key === each.key}
              onPress={() => setWhen(each)}
            />
          ))}
        </Field>
      </Card>
      <View style={styles.part}>
        <SectionTitle title="What they will see" />
        <InvitePreview plan={plan} when={when} />
      </View>
      <View style={styles.part}>
        <ReasonList
          reasons={[
            {
              icon: 'eye-off-outline',
              title: 'They see this and your name',
              line: 'Nothing of your records.',
            },
            { icon: 'hand-left-outline', title: 'A no is fine', line: 'Nobody is asked a second time.' },
          ]}
        />
        <ExampleNote>Sofia is an example, and so is her invitation.</ExampleNote>
      </View>
      {isSent ? (
        <Sent when={when.line} onClose={onClose} />
      ) : (
        <View style={styles.part}>
          <DemoButton title="Send the invitation" icon="paper-plane-outline" onPress={() => setSent(true)} />
          <PressableOpacity accessibilityRole="button" onPress={onClose} style={styles.skip}>
            <Text variant="label" align="center" color="textSecondary">
              I’d rather train alone
            </Text>
          </PressableOpacity>
        </View>
      )}
    </DemoPage>
  );
}

/**
 * Takes the place of the send and skip buttons once isSent is true. The time opens its sentence,
 * so each line in WHENS must read well there: 'Saturday at 10:00 AM, if they say yes.' The Done
 * button stays outside the live region, which keeps its title apart from the message.
 */
function Sent({ when, onClose }: { when: string; onClose: () => void }) {
  // Called in this component and not in the page, so the hook starts when the confirmation mounts
  // rather than when the page opens. Its result is spread on the outer View, which therefore has
  // to stay around the card.
  const shown = useShownOnPage();
  return (
    <View {...shown}>
      <Card style={styles.part}>
        <LiveRegion style={styles.part}>
          <View style={styles.sent}>
            <Icon name="paper-plane" size={22} color={ACCENT_INVITE} />
            <Text variant="h4">That would be on its way</Text>
          </View>
          <Text color="textSecondary">{when}, if they say yes. This is an example: nothing was sent.</Text>
        </LiveRegion>
        <DemoButton title="Done" onPress={onClose} />
      </Card>
    </View>
  );
}

interface FieldProps {
  label: string;
  hint: string;
  /**
   * The chips to choose from. They wrap onto further lines when they do not fit in one row.
   */
  children: ReactNode;
}

/**
 * Gives both questions the same order of label, chips and hint. It knows nothing of the selection,
 * which the caller puts into each chip.
 */
const Field = ({ label, hint, children }: FieldProps) => (
  <View style={styles.field}>
    <Text variant="label">{label}</Text>
    <View style={styles.chips}>{children}</View>
    <Text variant="caption" color="textTertiary">
      {hint}
    </Text>
  </View>
);

/**
 * The negative top margin on meta pulls that line up towards the lead above it. The skip action is
 * plain text, so its minimum height of 44 is what gives it a comfortable touch area.
 */
const styles = StyleSheet.create({
  meta: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs, marginTop: -spacing.md },
  part: { gap: spacing.md },
  field: { gap: spacing.sm, paddingVertical: spacing.md },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  sent: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  skip: { minHeight: 44, justifyContent: 'center' },
});
