import { useState } from 'react';
import { View } from 'react-native';
import { ActionRow } from '../settings/bold/ActionRow';
import { GroupCard } from '../settings/bold/GroupCard';
import { SectionLabel } from '../settings/bold/SectionLabel';
import { ToggleRow as PartToggleRow } from '../settings/bold/ToggleRow';
import { ValueRow } from '../settings/bold/ValueRow';
import { GroupHeader } from '../settings/plain/GroupHeader';
import { OutlineButton } from '../settings/plain/OutlineButton';
import { RowGroup } from '../settings/plain/RowGroup';
import { SettingRow } from '../settings/plain/SettingRow';
import { TextAction } from '../settings/plain/TextAction';
import { ToggleRow } from '../settings/plain/ToggleRow';
import { UnitToggle } from '../settings/plain/UnitToggle';
import { spacing, useTheme } from '../theme/theme';
import { Sample, useSampleText } from './Sample';

const nothing = () => {};

/** The rows of the settings hub and the screens it opens. */
export function SettingRowsSection() {
  const { colors } = useTheme();
  const say = useSampleText();
  const [on, setOn] = useState(true);
  const [off, setOff] = useState(false);
  const [unit, setUnit] = useState('kg');
  const [water, setWater] = useState('oz');
  return (
    <>
      <Sample name="GroupHeader, RowGroup, SettingRow">
        <GroupHeader>{say('Your account')}</GroupHeader>
        <RowGroup>
          {null}
          <SettingRow icon="user" title={say('Profile')} onPress={nothing} />
          <SettingRow
            icon="globe"
            title={say('Language')}
            value={say('English')}
            subtitle={say('Also changes how dates are written')}
            onPress={nothing}
          />
          <SettingRow
            icon="dumbbell"
            tint={colors.accent}
            title={say('Gym')}
            value="The Iron Temple, Koramangala 5th Block"
            onPress={nothing}
          />
          <SettingRow icon="watch" title={say('Devices')} value={say('None')} />
          <SettingRow icon="lock" title={say('App lock')} value={say('Off')} onPress={nothing} disabled />
          <SettingRow icon="trash" title={say('Delete account')} danger onPress={nothing} />
        </RowGroup>
      </Sample>
      <Sample name="ToggleRow">
        <GroupHeader upper={false}>{say('Display')}</GroupHeader>
        <RowGroup>
          <ToggleRow
            icon="sun"
            title={say('Larger text')}
            subtitle={say('Follows the text size of your phone')}
            value={on}
            onValueChange={setOn}
          />
          <ToggleRow title={say('Reduce motion')} value={off} onValueChange={setOff} />
          <ToggleRow icon="moon" title={say('Dark at night')} value onValueChange={nothing} disabled />
        </RowGroup>
      </Sample>
      <Sample name="UnitToggle">
        <RowGroup>
          <SettingRow
            title={say('Weight')}
            right={
              <UnitToggle
                label={say('Weight')}
                value={unit}
                onChange={setUnit}
                options={[
                  { value: 'kg', label: 'kg' },
                  { value: 'lb', label: 'lb' },
                ]}
              />
            }
          />
          <SettingRow
            title={say('Water')}
            right={
              <UnitToggle
                label={say('Water')}
                value={water}
                onChange={setWater}
                options={[
                  { value: 'ml', label: 'ml' },
                  { value: 'oz', label: 'fl oz' },
                ]}
              />
            }
          />
        </RowGroup>
      </Sample>
      <Sample name="OutlineButton, TextAction">
        <OutlineButton icon="share" label={say('Share your code')} onPress={nothing} />
        <OutlineButton icon="trash" label={say('Remove device')} danger onPress={nothing} />
        <OutlineButton label={say('Save changes')} disabled onPress={nothing} />
        <TextAction label={say('Not now')} onPress={nothing} />
        <TextAction label={say('Learn more')} accent onPress={nothing} />
        <TextAction label={say('Log out')} danger onPress={nothing} />
      </Sample>
    </>
  );
}

/** The rows of the notification, security, privacy and cycle settings. */
export function SettingPartsSection() {
  const { colors } = useTheme();
  const say = useSampleText();
  const [reminders, setReminders] = useState(true);
  const [sound, setSound] = useState(false);
  return (
    <>
      <Sample name="SectionLabel, GroupCard, ToggleRow">
        <SectionLabel text={say('Reminders')} />
        <GroupCard>
          {false}
          <PartToggleRow
            icon="bell"
            title={say('Workout reminders')}
            subtitle={say('An hour before a session you have planned')}
            value={reminders}
            onValueChange={setReminders}
          />
          <PartToggleRow title={say('Sound')} value={sound} onValueChange={setSound} />
          <PartToggleRow
            icon="pill"
            iconTint={colors.pink}
            title={say('Medicines')}
            subtitle={say('Turned off in the settings of your phone')}
            value
            disabled
            onValueChange={nothing}
          />
          <PartToggleRow
            icon="moon"
            title={say('Quiet hours')}
            value={false}
            disabled
            onValueChange={nothing}
          />
        </GroupCard>
      </Sample>
      <Sample name="ValueRow">
        <GroupCard>
          <ValueRow
            title={say('Reminder time')}
            subtitle={say('Every day')}
            value="8:30 AM"
            onPress={nothing}
          />
          <ValueRow title={say('Last changed')} value="7 Mar 2026" />
          <ValueRow title={say('Signed-in devices')} onPress={nothing} />
        </GroupCard>
      </Sample>
      <Sample name="ActionRow">
        <View style={{ gap: spacing.sm }}>
          <ActionRow icon="download" label={say('Download my data')} onPress={nothing} />
          <ActionRow icon="trash" label={say('Delete all cycle data')} tone="danger" onPress={nothing} />
          <ActionRow icon="download" label={say('Download my data')} loading onPress={nothing} />
          <ActionRow label={say('Log out everywhere')} tone="danger" loading onPress={nothing} />
        </View>
      </Sample>
    </>
  );
}
