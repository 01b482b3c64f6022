import { StyleSheet } from 'react-native';
import { useTranslate } from '../../i18n/useTranslate';
import { Text } from '../text/Text';
import { fonts, spacing, themed } from '../theme/theme';
import { HalfDaySwitch } from './HalfDaySwitch';
import { useRunningValue } from './useRunningValue';
import { WheelColumn } from './WheelColumn';
import { WheelPanel } from './WheelPanel';
import { isAfternoon, stepTime, timeRows, withHalfDay } from './wheelValues';

type TimeWheelProps = {
  /** A time of day as HH:MM, on a clock of 24 hours. */
  value: string;
  onChange: (time: string) => void;
};

export function TimeWheel({ value, onChange }: TimeWheelProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const change = useRunningValue(value, onChange);
  const { hour, minute } = timeRows(value);
  return (
    <WheelPanel>
      <WheelColumn
        {...hour}
        label={translate('ui.components.wheelPicker.hour')}
        onStep={(direction) => change((time) => stepTime(time, 'hour', direction))}
      />
      <Text aria-hidden style={styles.colon}>
        :
      </Text>
      <WheelColumn
        {...minute}
        label={translate('ui.components.wheelPicker.minute')}
        onStep={(direction) => change((time) => stepTime(time, 'minute', direction))}
      />
      <HalfDaySwitch
        afternoon={isAfternoon(value)}
        onChange={(afternoon) => change((time) => withHalfDay(time, afternoon))}
      />
    </WheelPanel>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    colon: { fontFamily: fonts.mono, fontSize: 24, color: colors.textPrimary, marginHorizontal: -spacing.xs },
  }),
);
