import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAuth } from '../../../auth/AuthProvider';
import {
  fetchTexts,
  type LanguageCode,
  TRANSLATED_LANGUAGES,
  translate as translateNow,
} from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { createSearchMatcher } from '../../../lib/createSearchMatcher';
import { SPOKEN_LANGUAGES } from '../../../lib/spokenLanguages';
import { withTimeout } from '../../../lib/withTimeout';
import { closePage } from '../../../navigation/closePage';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { SearchBar } from '../../../ui/fields/SearchBar';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { themed, typography } from '../../../ui/theme/theme';
import { LanguageCards } from './LanguageCards';

const LISTED = SPOKEN_LANGUAGES.filter(({ code }) => TRANSLATED_LANGUAGES.includes(code));
/** More than can be taken in at a glance. */
const NEEDS_SEARCH = LISTED.length > 6;
/** As long as any answer of the server may take. */
const TEXTS_WAIT_MS = 20_000;

export function LanguageSelectionScreen({
  navigation,
  route,
}: NativeStackScreenProps<MoreRoutes, 'LanguageSelection'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const { user, updateProfile } = useAuth();
  const current = user?.languagePreference ?? 'en';
  const [chosen, setChosen] = useState(() => LISTED.find(({ code }) => code === current)?.code ?? 'en');
  const [search, setSearch] = useState('');
  const { mutate, isPending } = useMutation({
    mutationFn: async (languagePreference: LanguageCode) => {
      // First, or a profile could ask for a language that the app can't speak yet.
      await withTimeout(TEXTS_WAIT_MS, fetchTexts(languagePreference));
      await updateProfile({ languagePreference });
    },
    onSuccess: () => closePage({ navigation, route }),
    onError: (failure) =>
      showFailure(
        failure,
        translateNow('ui.more.languageSelection.saveErrorTitle'),
        translateNow('ui.more.languageSelection.saveErrorBody'),
      ),
  });

  const matches = createSearchMatcher(search);
  const found = LISTED.filter(({ english, native }) => matches(english, native));
  return (
    <RecoverShell
      title={translate('ui.more.languageSelection.title')}
      centered
      onBack={() => navigation.goBack()}
    >
      <View>
        <Heading size="h1">{translate('ui.more.languageSelection.heading')}</Heading>
        <Text style={styles.muted}>{translate('ui.more.languageSelection.subheading')}</Text>
      </View>
      {NEEDS_SEARCH && (
        <SearchBar
          placeholder={translate('ui.more.languageSelection.searchPlaceholder')}
          spokenLabel={translate('ui.more.languageSelection.searchA11y')}
          value={search}
          onChangeText={setSearch}
        />
      )}
      {found.length > 0 ? (
        <LanguageCards languages={found} chosen={chosen} onChoose={setChosen} />
      ) : (
        <Text style={styles.muted}>{translate('ui.more.languageSelection.noMatch', { query: search })}</Text>
      )}
      <Button
        label={translate('ui.more.languageSelection.save')}
        disabled={chosen === current}
        loading={isPending}
        onPress={() => mutate(chosen)}
      />
    </RecoverShell>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    muted: { ...typography.bodySmall, color: colors.textMuted },
  }),
);
