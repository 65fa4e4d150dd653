import type { GymSlotKindEnum } from '@corvanta/shared/src/api/valueSets/gymSlotKindEnum.generated';
import { dayDateLabel, weekdayLong } from '@corvanta/shared/src/gyms/gymLabels';
import { movedLine } from '@corvanta/shared/src/gyms/classes/slotWording';
import type { OrgSchedule, ScheduleSlot } from '@corvanta/shared/src/gyms/classes/OrgSchedule';
import { MAX_SLOT_CAPACITY, type SlotDraft } from '@corvanta/shared/src/gyms/classes/slotDraft';
import { type Phrase, phrase } from '@corvanta/shared/src/localization/phrase';
import { formatMinuteClock } from '@corvanta/shared/src/utils/clockTime';
import type { MondayFirst } from '@corvanta/shared/src/utils/weekday';
import { useState } from 'react';
import { FormInput } from '#/components/inputs/FormInput';
import { SettingRow } from '#/components/kit/SettingRow';
import { SettingsSwitchRow } from '#/components/kit/SettingsSwitchRow';
import { NumberStepper } from '#/components/pickers/NumberStepper';
import { TimeWheelPicker } from '#/components/pickers/TimeWheelPicker';
import { MenuSection } from '#/components/rows/MenuSection';
import { CalendarDatePicker } from '#/components/week/CalendarDatePicker';
import { WeekdayPicker } from '#/components/week/WeekdayPicker';
import { useLocalization } from '#/lib/localization/useLocalization';
import { ChipChoice } from '../data/ChipChoice';
import { CoachChoice } from '../members/CoachChoice';

const KINDS: Readonly<Record<GymSlotKindEnum, Phrase>> = {
  CLASS: phrase('Class'),
  INTRO: phrase('Intro'),
  OPEN: phrase('Open gym', 'class'),
  COACHING: phrase('One to one'),
};

const MONDAY = 1;
const SHORTEST = 15;
const LONGEST = 480;

interface SlotFieldsProps {
  draft: SlotDraft;
  slot: ScheduleSlot | null;
  schedule: OrgSchedule;
  onChange: (changes: Partial<SlotDraft>) => void;
}

/** All that a class is: what and when first, then with whom and where. */
export function SlotFields({ draft, slot, schedule, onChange }: SlotFieldsProps) {
  const { t } = useLocalization();
  const [open, setOpen] = useState<'days' | 'time' | null>(slot ? null : 'days');
  const toggle = (row: 'days' | 'time') => () => setOpen(open === row ? null : row);
  const fixed = slot?.oneTime
    ? t('It takes place only once.')
    : slot && slot.bookedAhead > 0
      ? t('People are booked, so the day stays.')
      : undefined;
  // A class that stands already has one day: another one takes its place.
  const pickDays = (days: MondayFirst[]) =>
    onChange({ days: slot ? days.filter((day) => !draft.days.includes(day)).slice(0, 1) : days });
  const isOnce = slot?.oneTime === true || draft.oneTime;
  const onlyDate = slot?.date ?? draft.date;
  const dayWords = isOnce
    ? onlyDate && t(dayDateLabel(onlyDate))
    : draft.days.map((day) => t(weekdayLong(day))).join(', ');
  return (
    <>
      <FormInput
        autoFocus={!slot}
        label={t('Name')}
        placeholder={t('Strength basics')}
        value={draft.title}
        onChangeText={(title) => onChange({ title })}
        maxLength={60}
      />
      <ChipChoice
        label={t('Kind')}
        options={(Object.keys(KINDS) as GymSlotKindEnum[]).map((value) => ({
          value,
          label: t(KINDS[value]),
        }))}
        value={draft.kind}
        onChange={(kind) => onChange({ kind })}
      />
      <MenuSection margin="mx-0" marginBottom="mb-0" dividerInset={16}>
        {!slot && schedule.isDated && (
          <SettingsSwitchRow
            title={t('Only once')}
            value={draft.oneTime}
            onValueChange={(oneTime) => {
              onChange({ oneTime });
              setOpen('days');
            }}
          />
        )}
        <SettingRow
          label={isOnce ? t('Date') : t('Days')}
          detail={fixed}
          value={dayWords}
          placeholder={t('Choose')}
          open={open === 'days' && !fixed}
          onToggle={fixed ? undefined : toggle('days')}
        >
          {draft.oneTime ? (
            <CalendarDatePicker
              value={draft.date || null}
              minDate={schedule.today}
              onChange={(date) => onChange({ date })}
            />
          ) : (
            <WeekdayPicker selected={draft.days} weekStartsOn={MONDAY} onChange={pickDays} />
          )}
        </SettingRow>
        <SettingRow
          label={t('Begins')}
          detail={
            slot && slot.bookedAhead > 0 && draft.startMinutes !== slot.startMinutes
              ? t(movedLine(slot.bookedAhead))
              : undefined
          }
          value={t(formatMinuteClock(draft.startMinutes))}
          open={open === 'time'}
          onToggle={toggle('time')}
        >
          <TimeWheelPicker
            compact
            hours={Math.floor(draft.startMinutes / 60)}
            minutes={draft.startMinutes % 60}
            onHoursChange={(hours) => onChange({ startMinutes: hours * 60 + (draft.startMinutes % 60) })}
            onMinutesChange={(minutes) =>
              onChange({ startMinutes: draft.startMinutes - (draft.startMinutes % 60) + minutes })
            }
          />
        </SettingRow>
        <SettingRow
          label={t('Minutes')}
          accessory={
            <NumberStepper
              value={draft.durationMin}
              min={SHORTEST}
              max={LONGEST}
              step={5}
              onChange={(durationMin) => onChange({ durationMin })}
              accessibilityLabel={t('Minutes')}
            />
          }
        />
        <SettingRow
          label={t('Places')}
          accessory={
            <NumberStepper
              value={draft.capacity}
              min={1}
              max={MAX_SLOT_CAPACITY}
              onChange={(capacity) => onChange({ capacity })}
              accessibilityLabel={t('Places')}
            />
          }
        />
        <SettingsSwitchRow
          title={t('Numbered places')}
          description={t('Members choose their bike, mat or rower.')}
          value={draft.numbered}
          onValueChange={(numbered) => onChange({ numbered })}
        />
      </MenuSection>
      {draft.numbered && (
        <FormInput
          label={t('A place is called')}
          placeholder={t('Place')}
          value={draft.spotLabel}
          onChangeText={(spotLabel) => onChange({ spotLabel })}
          maxLength={20}
        />
      )}
      <CoachChoice
        coaches={schedule.coaches}
        value={draft.coachStaffId}
        onChange={(coachStaffId) => onChange({ coachStaffId })}
      />
      <FormInput
        label={t('Room')}
        value={draft.room}
        onChangeText={(room) => onChange({ room })}
        maxLength={40}
      />
      <FormInput
        label={t('Level')}
        value={draft.level}
        onChangeText={(level) => onChange({ level })}
        maxLength={40}
      />
      <FormInput
        label={t('Category (optional)')}
        placeholder={t('Strength')}
        value={draft.category}
        onChangeText={(category) => onChange({ category })}
        maxLength={40}
      />
    </>
  );
}
