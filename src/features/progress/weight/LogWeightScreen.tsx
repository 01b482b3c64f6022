import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { onboardingProfileQuery } from '../../../api/account/onboarding';
import { measurementsQuery } from '../../../api/progress/measurements';
import { progressOverviewQuery } from '../../../api/progress/progress';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { dateInWords } from '../../../lib/dates/dateInWords';
import { formatShortDate } from '../../../lib/dates/formatShortDate';
import { toStoredKg } from '../../../lib/measures/weight';
import { closePage } from '../../../navigation/closePage';
import type { ProgressRoutes } from '../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../navigation/useKeepScreenOpen';
import { Button } from '../../../ui/buttons/Button';
import { withoutOutline } from '../../../ui/buttons/FocusRing';
import { LabelSurface } from '../../../ui/buttons/LabelSurface';
import { Card } from '../../../ui/cards/Card';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { TextInput } from '../../../ui/fields/TextInput';
import { Icon } from '../../../ui/Icon';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { ErrorText } from '../../../ui/text/ErrorText';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { useMeasureUnits } from '../../../ui/useMeasureUnits';
import { FactLine } from '../healthspan/estimates/FactLine';
import { fieldChange } from '../measurements/measurementChanges';
import { saveMeasurement } from '../saveMeasurement';
import { changeSince, readWeighIn, weightLimits } from './weighIn';

/** Not read yet, or not to be had. */
const UNKNOWN = '—';

/** Takes today's weight: one number and one tap. */
export function LogWeightScreen({ navigation, route }: NativeStackScreenProps<ProgressRoutes, 'LogWeight'>) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const cache = useQueryClient();
  const today = useLocalDate();
  const measures = useMeasureUnits();
  // What stands in the field would mean another weight if the member's unit changed meanwhile.
  const [units] = useState(measures);
  const { wt, wtUnit: unit, weightText } = units;
  const [text, setText] = useState('');
  useKeepScreenOpen(text !== '');
  const [isTyping, setIsTyping] = useState(false);
  const { data: entries } = useQuery(measurementsQuery());
  const { data: profile } = useQuery(onboardingProfileQuery());
  const { data: overview } = useQuery(progressOverviewQuery());
  const target = profile?.targetWeightKg;
  // Progress doesn't speak of it either.
  const isTargetHidden = overview?.goal?.percent === null && overview.goal.targetWeightKg !== null;
  const { latest } = fieldChange(entries ?? [], ({ weightKg }) => weightKg);
  const kg = readWeighIn(text, units);

  const { mutate: save, isPending } = useMutation({
    mutationFn: (typedKg: number) => saveMeasurement(cache, { weightKg: toStoredKg(typedKg) }),
    onSuccess: () => closePage({ navigation, route }),
    // Also for a member who has left the page: they believe it saved.
    onError: (error) =>
      showFailure(
        error,
        translateNow('ui.progress.logWeight.saveErrorTitle'),
        translateNow('ui.progress.logWeight.saveErrorBody'),
      ),
  });
  const submit = () => {
    if (kg !== null && !isPending) save(kg);
  };

  return (
    <ScreenContainer
      title={translate('ui.progress.logWeight.title')}
      subtitle={translate('ui.progress.logWeight.subtitle', {
        date: dateInWords(today, { weekday: 'short', day: 'numeric', month: 'short' }, 'en-GB'),
      })}
      onBack={navigation.goBack}
    >
      <Card style={styles.entry}>
        <View style={[styles.weight, isTyping && styles.typing]}>
          <TextInput
            autoFocus
            inputMode="decimal"
            value={text}
            onChangeText={setText}
            onSubmitEditing={submit}
            onFocus={() => setIsTyping(true)}
            onBlur={() => setIsTyping(false)}
            placeholderTextColor={colors.outline}
            placeholder={latest ? String(wt(latest.value)) : '0.0'}
            aria-label={translate('ui.progress.logWeight.inputA11y', { unit })}
            maxFontSizeMultiplier={1.2}
            style={styles.input}
          />
          <Text aria-hidden maxFontSizeMultiplier={1.2} style={styles.unit}>
            {unit}
          </Text>
        </View>
        <Text style={styles.change}>
          {kg !== null && latest
            ? changeSince(kg, latest.value, units)
            : translate('ui.progress.logWeight.tip')}
        </Text>
        {text.trim() !== '' && kg === null && (
          <ErrorText
            aria-live="polite"
            text={translate('ui.progress.logWeight.rangeError', { ...weightLimits(units), unit })}
          />
        )}
      </Card>
      <Card style={styles.facts}>
        <FactLine
          label={translate('ui.progress.logWeight.lastWeighIn')}
          value={
            latest
              ? `${weightText(latest.value)} · ${formatShortDate(latest.at, {}, 'en-GB')}`
              : entries
                ? translate('ui.progress.logWeight.noneYet')
                : UNKNOWN
          }
        />
        {!isTargetHidden && (
          <FactLine
            label={translate('ui.progress.logWeight.goal')}
            value={
              profile === undefined
                ? UNKNOWN
                : target == null
                  ? translate('ui.progress.logWeight.notSet')
                  : overview
                    ? weightText(target)
                    : UNKNOWN
            }
          />
        )}
      </Card>
      <Button
        label={translate('ui.progress.logWeight.saveWeight')}
        disabled={kg === null}
        loading={isPending}
        onPress={submit}
      />
      <LabelSurface
        label={translate('ui.progress.logWeight.otherMeasurements')}
        aria-label={translate('ui.progress.logWeight.otherMeasurementsA11y')}
        mark={<Icon name="ruler" size={18} color={colors.accentText} />}
        onPress={() => navigation.navigate('LogMeasurement')}
        radius={radius.pill}
        pressedOpacity={0.7}
        style={styles.link}
        labelStyle={styles.linkLabel}
      />
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    entry: { gap: spacing.sm },
    weight: {
      flexDirection: 'row',
      alignItems: 'baseline',
      gap: spacing.sm,
      borderWidth: 2,
      borderColor: colors.outline,
      borderRadius: radius.xs,
      paddingHorizontal: spacing.md,
    },
    typing: { borderColor: colors.primary },
    input: {
      ...typography.metricLarge,
      flex: 1,
      minWidth: 0,
      // Not a height: a phone takes the baseline as if the number stood at the top, and lifts the unit.
      paddingVertical: 9,
      paddingHorizontal: 0,
      textAlign: 'right',
      ...withoutOutline,
    },
    unit: { fontFamily: fonts.bodySemi, fontSize: 18, color: colors.textSecondary },
    change: { ...typography.bodySmall, color: colors.textMuted },
    facts: { gap: spacing.sm },
    link: { alignSelf: 'center', minHeight: touch.min },
    linkLabel: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.accentText },
  }),
);
