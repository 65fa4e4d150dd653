import { DockedCta } from '../docked/DockedCta';
import { ScreenHeader } from '../header/ScreenHeader';
import { ScreenHeaderTextButton } from '../header/ScreenHeaderButton';
import { Chip } from '../inputs/Chip';
import { Button } from '../kit/Button';
import { Card } from '../kit/Card';
import { ListItem } from '../kit/ListItem';
import { SettingsSwitchRow } from '../kit/SettingsSwitchRow';
import { PillBadge } from '../pill/PillBadge';
import { IconText } from '../rows/IconText';

const NAME = 'Standing single-arm cable overhead triceps extension with a rope';
const WORD = 'Kraftdreikampfweltmeisterschaftsqualifikationswettkampf';

/** People name things as they like. */
export const LongTexts = () => (
  <>
    <ScreenHeader title={NAME} right={<ScreenHeaderTextButton label="Save changes" onPress={() => {}} />} />
    <Card padding="py-1">
      <ListItem icon="barbell-outline" title={NAME} subtitle={NAME} right="12 sets" showChevron />
      <ListItem icon="barbell-outline" title="Exercise" right={NAME} showChevron />
      <ListItem icon="barbell-outline" title={WORD} right="12 sets" />
      <SettingsSwitchRow title={NAME} description={WORD} value onValueChange={() => {}} />
    </Card>
    <Button title={NAME} icon="add" />
    <Chip label={NAME} onPress={() => {}} />
    <PillBadge label={NAME} icon="trophy" />
    <IconText text={NAME} icon="time-outline" />
    <DockedCta title={NAME} icon="add" onPress={() => {}} />
  </>
);
