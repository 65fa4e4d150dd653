import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '../dialog/AlertDialog';
import { ConfirmDialog } from '../dialog/ConfirmDialog';
import { useAlertDialog } from '../dialog/useAlertDialog';
import { Emoji } from '../emoji/Emoji';
import { FormInput } from '../inputs/FormInput';
import { Avatar } from '../kit/Avatar';
import { AvatarStack } from '../kit/AvatarStack';
import { Bone } from '../kit/Bone';
import { Button } from '../kit/Button';
import { Card } from '../kit/Card';
import { CountBadge } from '../kit/CountBadge';
import { DestinationTile } from '../kit/DestinationTile';
import { EmptyState } from '../kit/EmptyState';
import { ListItem } from '../kit/ListItem';
import { SettingsSwitchRow } from '../kit/SettingsSwitchRow';
import { StreakBadge } from '../kit/StreakBadge';
import { BottomSheet } from '../sheet/BottomSheet';
import { useThemeColors } from '../theme/useMobileTheme';
import { toast } from '../toast/toast';
import { Text } from '../type/Text';
import { type TypographyVariant, typography, spacing } from '../type/tokens';

const Type = () => (
  <>
    {(Object.keys(typography) as TypographyVariant[]).map((variant) => (
      <Text key={variant} variant={variant}>
        {variant}: Bench press, 5 × 80 kg
      </Text>
    ))}
    <Text color="textSecondary">Secondary text says what helps.</Text>
    <Text color="textTertiary">Tertiary text may be skipped.</Text>
    <Text color="primaryText">An accent that reads</Text>
  </>
);

function Colours() {
  const colors = useThemeColors();
  return (
    <View style={styles.wrap}>
      {Object.entries(colors).map(([name, colour]) => (
        <View key={name} style={styles.swatch}>
          <View style={[styles.colour, { backgroundColor: colour, borderColor: colors.border }]} />
          <Text variant="tabLabel">{name}</Text>
        </View>
      ))}
    </View>
  );
}

const Buttons = () => (
  <>
    <Button title="Start workout" size="lg" icon="play" />
    <Button title="Book" size="sm" />
    <Button title="Save" />
    <Button title="Add to plan" variant="secondary" icon="add" />
    <Button title="Not now" variant="outline" />
    <Button title="Delete" variant="danger" icon="trash-outline" />
    <View style={styles.row}>
      <Button flex={1} title="Saving" loading />
      <Button flex={1} title="Save" disabled />
      <Button flex={1} title="Skip" variant="outline" disabled />
    </View>
  </>
);

const Cards = () => (
  <>
    <Card>
      <Text variant="label">Card</Text>
      <Text color="textSecondary">Content at rest.</Text>
    </Card>
    <Card elevated onPress={() => {}} accessibilityLabel="A raised card">
      <Text variant="label">Raised, and can be pressed</Text>
      <Text color="textSecondary">It floats above the page.</Text>
    </Card>
    <Card variant="outline">
      <Text variant="label">Outline</Text>
    </Card>
    <Card accentColor="#0f766e">
      <Text variant="label">With a feature’s accent</Text>
    </Card>
  </>
);

const Rows = () => (
  <Card padding="py-1">
    <ListItem
      icon="person-outline"
      title="Account"
      subtitle="Name, email and password"
      showChevron
      onPress={() => {}}
    />
    <ListItem icon="scale-outline" title="Units" right="Kilograms" onPress={() => {}} />
    <ListItem leading={<Avatar name="Mara Lindqvist" size={32} />} title="Mara Lindqvist" subtitle="Coach" />
    <ListItem icon="lock-closed-outline" title="Locked" disabled onPress={() => {}} />
    <ListItem
      icon="trash-outline"
      iconColor="danger"
      titleColor="danger"
      title="Delete account"
      onPress={() => {}}
    />
  </Card>
);

const FRIENDS = ['Mara Lindqvist', 'Jo Park', 'Åsa Öberg', 'Ben', 'Ida Moe'].map((name) => ({
  key: name,
  name,
}));

const People = () => (
  <>
    <View style={styles.row}>
      <Avatar name="Mara Lindqvist" size={44} showVerified />
      <Avatar name="Jo" size={40} showStreak streakCount={12} />
      <Avatar name="" size={32} />
      <Avatar name="Åsa Öberg" size={21} />
      <Avatar name="Omar Haddad" size={44} color="#b91c1c" />
    </View>
    <View style={styles.row}>
      <AvatarStack people={FRIENDS} ground="background" accessibilityLabel="Five friends" />
      <AvatarStack people={FRIENDS} size={32} total={148} ground="background" />
      <AvatarStack people={FRIENDS.slice(0, 2)} size={40} ground="background" />
    </View>
  </>
);

const News = () => (
  <View style={styles.row}>
    {[1, 12, 148].map((count) => (
      <CountBadge key={count} count={count} />
    ))}
    <CountBadge count={4} quiet />
    {['💪', '🔥', '🏆'].map((emoji) => (
      <Emoji key={emoji} emoji={emoji} size={32} />
    ))}
  </View>
);

const Streaks = () => (
  <View style={styles.row}>
    {[0, 3, 21, 365].map((count) => (
      <StreakBadge key={count} count={count} size={55} />
    ))}
    <StreakBadge count={7} />
    <StreakBadge count={12} size={28} />
  </View>
);

const Checklist = () => (
  <>
    <DestinationTile
      icon="person-add-outline"
      title="Invite your first client"
      detail="They get a link that opens the app."
      onPress={() => {}}
    />
    <View style={styles.row}>
      <View style={styles.grow}>
        <DestinationTile
          icon="people-outline"
          title="Meet the demo clients"
          state="done"
          onPress={() => {}}
        />
      </View>
      <View style={styles.grow}>
        <DestinationTile
          icon="card-outline"
          title="Take payments"
          detail="Checking…"
          state="busy"
          onPress={() => {}}
        />
      </View>
    </View>
  </>
);

const Skeleton = () => (
  <Card className="gap-2">
    <Bone width="42%" height={18} />
    <Bone delay={80} />
    <Bone width="80%" delay={160} />
  </Card>
);

const Empty = () => (
  <>
    <EmptyState
      icon="barbell-outline"
      title="No workouts yet"
      message="Your first one takes a minute to set up."
      actionLabel="Create a workout"
      actionIcon="add"
      onAction={() => {}}
    />
    <Card>
      <EmptyState
        compact
        icon="cloud-offline-outline"
        title="You’re offline"
        message="Your workouts are all here."
      />
    </Card>
  </>
);

function Fields() {
  const [name, setName] = useState('');
  const [email, setEmail] = useState('mara@');
  const [note, setNote] = useState('Knees felt fine today.');
  return (
    <>
      <FormInput label="Name" placeholder="Morning strength" value={name} onChangeText={setName} />
      <FormInput label="Email" value={email} onChangeText={setEmail} error="Enter a valid email address." />
      <FormInput label="Note" value={note} onChangeText={setNote} multiline showCharCount maxLength={200} />
    </>
  );
}

function Switches() {
  const [isOn, setOn] = useState(true);
  return (
    <Card padding="py-1">
      <SettingsSwitchRow
        title="Rest timer"
        description="Starts after each set"
        value={isOn}
        onValueChange={setOn}
      />
      <SettingsSwitchRow title="Sounds" value={!isOn} onValueChange={(next) => setOn(!next)} />
      <SettingsSwitchRow title="Needs a strap" value={false} disabled onValueChange={() => {}} />
    </Card>
  );
}

function Overlays() {
  const [isAsking, setAsking] = useState(false);
  const [isOpen, setOpen] = useState(false);
  const { showAlert, alertProps } = useAlertDialog();
  return (
    <>
      <Button title="Open sheet" variant="secondary" onPress={() => setOpen(true)} />
      <Button
        title="Show alert"
        variant="secondary"
        onPress={() => showAlert({ title: 'No connection', description: 'Try again when you’re online.' })}
      />
      <Button title="Ask" variant="secondary" onPress={() => setAsking(true)} />
      <Button
        title="Show toast"
        variant="secondary"
        onPress={() => toast.success('Workout saved', 'It’s in your history.')}
      />
      <AlertDialog {...alertProps} />
      <ConfirmDialog
        open={isAsking}
        title="Discard this workout?"
        description="The sets you’ve logged will be lost."
        confirmText="Discard"
        destructive
        onConfirm={() => setAsking(false)}
        onClose={() => setAsking(false)}
      />
      <BottomSheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        title="Rest timer"
        subtitle="Starts after each set"
      >
        <View style={styles.sheet}>
          <Text color="textSecondary">The sheet is as tall as its content.</Text>
          <Button title="Done" onPress={() => setOpen(false)} />
        </View>
      </BottomSheet>
    </>
  );
}

export const BASICS = {
  Type,
  Buttons,
  Cards,
  Rows,
  Switches,
  Fields,
  Empty,
  People,
  News,
  Streaks,
  Checklist,
  Skeleton,
  Overlays,
  Colours,
};

const styles = StyleSheet.create({
  grow: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  swatch: { width: 92, gap: spacing.xs },
  colour: { height: 36, borderRadius: 8, borderWidth: 1 },
  sheet: { paddingHorizontal: spacing.lg, gap: spacing.lg },
});
