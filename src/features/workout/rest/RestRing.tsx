import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { type Countdown, isDone } from '../../../lib/countdown';
import { Button } from '../../../ui/buttons/Button';
import { TextLink } from '../../../ui/buttons/TextLink';
import { ProgressRing } from '../../../ui/charts/ProgressRing';
import { Chip } from '../../../ui/fields/Chip';
import { TextInput } from '../../../ui/fields/TextInput';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { formatElapsed } from '../workoutClock';

type RestRingProps = { rest: Countdown; onStart: (seconds: number) => void; onSkip: () => void };

const PRESETS = [60, 90, 120];

/** The rest as a ring, with lengths to choose from. */
export function RestRing({ rest, onStart, onSkip }: RestRingProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const [isTyping, setIsTyping] = useState(false);
  const done = isDone(rest);
  const progress = rest.totalSeconds > 0 ? rest.secondsLeft / rest.totalSeconds : 1;
  return (
    <View style={styles.row}>
      <ProgressRing
        size={92}
        strokeWidth={6}
        progress={progress}
        color={done ? colors.success : colors.accent}
      >
        <Text maxFontSizeMultiplier={1.2} style={[styles.time, done && styles.done]}>
          {formatElapsed(rest.secondsLeft)}
        </Text>
      </ProgressRing>
      <View style={styles.controls}>
        <Text style={styles.title}>{translate('restTimer.title')}</Text>
        <View style={styles.chips}>
          {PRESETS.map((seconds) => (
            <Chip
              key={seconds}
              label={translate('ui.components.restTimer.secondsShort', { seconds })}
              accessibilityLabel={translate('ui.components.restTimer.presetA11y', { seconds })}
              selected={!isTyping && rest.totalSeconds === seconds}
              onPress={() => {
                setIsTyping(false);
                onStart(seconds);
              }}
            />
          ))}
          <Chip
            label={translate('ui.components.restTimer.custom')}
            accessibilityLabel={translate('ui.components.restTimer.customRest')}
            selected={isTyping}
            onPress={() => setIsTyping(!isTyping)}
          />
        </View>
        {isTyping && <OwnLength onStart={onStart} />}
        {rest.endsAt !== null && (
          <TextLink label={translate('ui.components.restTimer.skipRest')} onPress={onSkip} />
        )}
        {done && <Text style={styles.done}>{translate('restTimer.complete')}</Text>}
      </View>
    </View>
  );
}

function OwnLength({ onStart }: Pick<RestRingProps, 'onStart'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const [text, setText] = useState('');
  const start = () => {
    if (Number(text) > 0) onStart(Number(text));
  };
  return (
    <View style={styles.ownLength}>
      <TextInput
        aria-label={translate('ui.components.restTimer.customRestSeconds')}
        placeholder={translate('ui.components.restTimer.secondsPlaceholder')}
        keyboardType="number-pad"
        value={text}
        onChangeText={(typed) => setText(typed.replace(/\D/g, '').slice(0, 3))}
        onSubmitEditing={start}
        style={styles.input}
      />
      <Button size="compact" label={translate('ui.components.restTimer.start')} onPress={start} />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
    time: {
      fontFamily: fonts.mono,
      fontSize: 20,
      fontVariant: ['tabular-nums'],
      color: colors.textPrimary,
    },
    done: { color: colors.successText },
    controls: { flex: 1, gap: spacing.sm },
    title: { ...typography.caption, color: colors.textSecondary },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    ownLength: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    input: {
      flex: 1,
      minWidth: 0,
      minHeight: touch.min,
      paddingHorizontal: 12,
      borderWidth: 1,
      borderColor: colors.outline,
      borderRadius: radius.sm,
    },
  }),
);
