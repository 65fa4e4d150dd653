/*
 * Shows two comparison cards: one for screen headers, tried by navigating to a route, and one for
 * confirmations, tried in place. The app's own dialogs are opened through one piece of state in
 * DialogSection, while the platform's alerts are plain function calls that leave no state here.
 * Both kinds take their texts from the same constants, so that only the look differs.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { AlertDialog } from '#/components/dialog/AlertDialog';
import { ConfirmDialog } from '#/components/dialog/ConfirmDialog';
import { Button } from '#/components/kit/Button';
import { askNatively, tellNatively } from '#/platform/alert/alert';
import { hasNativeHeader } from '#/platform/stack/hasNativeHeader';
import { useRootStackNavigation } from '#/shell/navigation/useRootStackNavigation';
import { Compare, OnPhones, Variant } from './Compare';

/**
 * The native row gets its button only if hasNativeHeader holds, and shows OnPhones otherwise. The
 * row for our own header has no such condition.
 */
export function HeaderSection() {
  const navigation = useRootStackNavigation();
  // A function that returns the button, not a component. The union of the two route names lets the
  // type check catch a misspelt one.
  const push = (route: 'NativeCompareHeaderNative' | 'NativeCompareHeaderOurs') => (
    <Button
      variant="secondary"
      title="Push"
      style={styles.button}
      onPress={() => navigation.navigate(route)}
    />
  );
  return (
    <Compare
      title="Screen headers"
      usage="ScreenHeader stands on every page of the app. The native stack header is here to compare it with."
    >
      <Variant name="Native stack header" kind="native" note="Material toolbar, left title, arrow back">
        {hasNativeHeader ? push('NativeCompareHeaderNative') : <OnPhones />}
      </Variant>
      <Variant name="ScreenHeader" kind="ours" note="Centred 17 pt heavy title, our chevron">
        {push('NativeCompareHeaderOurs')}
      </Variant>
    </Compare>
  );
}

/**
 * Spread whole into the argument of askNatively and read field by field for ConfirmDialog, so the
 * keys have to stay as askNatively expects them.
 */
const LEAVE = {
  title: 'Leave North Dock?',
  message: 'You will lose access to the squad chat and leaderboard.',
};
const INVITED = { title: 'Invite sent', message: 'Tom will get a notification to join your squad.' };

export function DialogSection() {
  // One value in place of two booleans, so that both dialogs can't be open together. Pressing our
  // Ask sets 'ask': ConfirmDialog then sees open as true and AlertDialog sees false. null closes
  // both.
  const [open, setOpen] = useState<'ask' | 'tell' | null>(null);
  // Also serves as onConfirm: agreeing to leave only puts the dialog away, and nothing happens to
  // a squad.
  const close = () => setOpen(null);
  // Both dialogs stay mounted and follow their open prop, so they stand after the rows rather than
  // inside one. What askNatively and tellNatively return isn't used.
  return (
    <Compare
      title="Confirmations"
      usage="ConfirmDialog asks and AlertDialog tells wherever the app does. The platform’s alert is here to compare them with. Three looks for the same question."
    >
      <Variant name="ConfirmDialog" kind="ours" note="Our card in a fading modal">
        <Button variant="secondary" title="Ask" style={styles.button} onPress={() => setOpen('ask')} />
      </Variant>
      <Variant name="Alert, destructive" kind="native" note="Android AlertDialog">
        <Button
          variant="secondary"
          title="Ask"
          style={styles.button}
          onPress={() => askNatively({ ...LEAVE, confirm: 'Leave', cancel: 'Cancel' })}
        />
      </Variant>
      <Variant name="AlertDialog" kind="ours" note="Our card with one button">
        <Button variant="secondary" title="Tell" style={styles.button} onPress={() => setOpen('tell')} />
      </Variant>
      <Variant name="Alert, one button" kind="native">
        <Button
          variant="secondary"
          title="Tell"
          style={styles.button}
          onPress={() => tellNatively(INVITED.title, INVITED.message)}
        />
      </Variant>
      <ConfirmDialog
        destructive
        open={open === 'ask'}
        title={LEAVE.title}
        description={LEAVE.message}
        confirmText="Leave"
        onConfirm={close}
        onClose={close}
      />
      <AlertDialog
        open={open === 'tell'}
        title={INVITED.title}
        description={INVITED.message}
        onClose={close}
      />
    </Compare>
  );
}

/**
 * A shared minimum width, so that short titles such as Ask and Tell give buttons of one size.
 */
const styles = StyleSheet.create({ button: { minWidth: 104 } });
