import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation, useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { editOnboardingProfile } from '../../../api/account/onboarding';
import { extractErrorMessage } from '../../../api/http/errors';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { ALLERGENS, toggleAllergen } from '../../../lib/account/assessmentOptions';
import { DIET_TYPES, optionLabel } from '../../../lib/account/optionLabels';
import { closePage } from '../../../navigation/closePage';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../navigation/useKeepScreenOpen';
import { Button } from '../../../ui/buttons/Button';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { OptionRow } from '../../../ui/fields/OptionRow';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { GroupHeader } from '../../../ui/settings/plain/GroupHeader';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { AnswerChips } from './AnswerChips';
import { AnswersForm } from './AnswersForm';
import { saveAnswers } from './saveAnswers';
import { type AnswersToEdit, readAnswersAnew } from './useAnswersToEdit';
import { useOwnChanges } from './useOwnChanges';

type FoodPreferencesScreenProps = NativeStackScreenProps<MoreRoutes, 'FoodPreferences'>;

export function FoodPreferencesScreen({ navigation, route }: FoodPreferencesScreenProps) {
  const translate = useTranslate();
  return (
    <RecoverShell title={translate('ui.more.foodPreferences.title')} centered onBack={navigation.goBack}>
      <AnswersForm loadError={translate('ui.more.foodPreferences.loadError')}>
        {(answers) => <FoodForm answers={answers} navigation={navigation} route={route} />}
      </AnswersForm>
    </RecoverShell>
  );
}

type FoodFormProps = FoodPreferencesScreenProps & { answers: AnswersToEdit };

function FoodForm({ answers, navigation, route }: FoodFormProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const { changesTo, change, isChanged } = useOwnChanges(answers);
  useKeepScreenOpen(isChanged);
  const { dietType, allergens = [] } = { ...answers, ...changesTo(answers) };

  const { mutate: save, isPending } = useMutation({
    mutationFn: async () => {
      const changes = changesTo(await readAnswersAnew(cache));
      return saveAnswers(cache, () => editOnboardingProfile(changes));
    },
    onSuccess: () => {
      toast.show(translateNow('ui.more.foodPreferences.saved'), 'success');
      closePage({ navigation, route });
    },
    onError: (failure) =>
      toast.show(extractErrorMessage(failure, translateNow('ui.more.foodPreferences.saveError')), 'error'),
  });

  const isListed = DIET_TYPES.some(({ value }) => value === dietType);
  const diets: { value: string; subtitle?: string }[] =
    dietType && !isListed ? [...DIET_TYPES, { value: dietType }] : DIET_TYPES;
  const dietTitle = translate('ui.more.foodPreferences.dietHeader');
  return (
    <>
      <Text style={styles.intro}>{translate('ui.more.foodPreferences.intro')}</Text>
      <GroupHeader>{dietTitle}</GroupHeader>
      <View role="radiogroup" aria-label={dietTitle} style={styles.options}>
        {diets.map(({ value, subtitle }) => (
          <OptionRow
            key={value}
            dense
            title={optionLabel(value)}
            subtitle={subtitle}
            selected={value === dietType}
            onPress={() => change({ dietType: value })}
          />
        ))}
      </View>
      <AnswerChips
        title={translate('ui.more.foodPreferences.allergiesHeader')}
        options={ALLERGENS}
        chosen={allergens}
        variant="outlined"
        onPress={(allergen) => change({ allergens: toggleAllergen(allergens, allergen) })}
      />
      <Button
        label={translate('ui.more.foodPreferences.save')}
        disabled={!dietType}
        loading={isPending}
        onPress={() => save()}
      />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    intro: { ...typography.bodySmall, color: colors.textSecondary },
    options: { gap: spacing.sm },
  }),
);
