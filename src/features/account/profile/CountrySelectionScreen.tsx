import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useProfileChange } from '../../../auth/useProfileChange';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { createSearchMatcher } from '../../../lib/createSearchMatcher';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Button } from '../../../ui/buttons/Button';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { showNotice } from '../../../ui/dialogs/showNotice';
import { SearchBar } from '../../../ui/fields/SearchBar';
import { SelectCard } from '../../../ui/fields/SelectCard';
import { TextField } from '../../../ui/fields/TextField';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { COMMON_COUNTRIES } from './countries';

const reportFailure = (failure: unknown) =>
  showFailure(
    failure,
    translateNow('ui.more.countrySelection.saveErrorTitle'),
    translateNow('ui.more.countrySelection.saveErrorBody'),
  );

export function CountrySelectionScreen({
  navigation,
}: NativeStackScreenProps<MoreRoutes, 'CountrySelection'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const { shown, isSaving, change } = useProfileChange(reportFailure);
  const [search, setSearch] = useState('');
  const matches = createSearchMatcher(search);
  const countries = COMMON_COUNTRIES.filter(({ name, also = '' }) => matches(name, also));
  const title = translate('country.title');
  return (
    <ScreenContainer title={title} onBack={navigation.goBack}>
      <SearchBar placeholder={translate('country.search')} value={search} onChangeText={setSearch} />
      {countries.length === 0 ? (
        <Text style={styles.note}>{translate('ui.more.countrySelection.noMatch', { query: search })}</Text>
      ) : (
        <View role="radiogroup" aria-label={title} style={styles.countries}>
          {countries.map(({ code, name }) => (
            <SelectCard
              key={code}
              title={name}
              selected={code === shown.countryCode}
              onPress={() => change({ countryCode: code })}
            />
          ))}
        </View>
      )}
      {isSaving && (
        <Text aria-live="polite" style={styles.note}>
          {translate('ui.more.countrySelection.saving')}
        </Text>
      )}
      <OtherCountry onChoose={(countryCode) => change({ countryCode })} />
    </ScreenContainer>
  );
}

/** For a country that isn't in the list. */
function OtherCountry({ onChoose }: { onChoose: (code: string) => void }) {
  const styles = useStyles();
  const translate = useTranslate();
  const [typed, setTyped] = useState('');
  const save = () => {
    const code = typed.trim().toUpperCase();
    if (!/^[A-Z]{2}$/.test(code)) {
      return showNotice(
        translate('ui.more.countrySelection.invalidCodeTitle'),
        translate('ui.more.countrySelection.invalidCodeBody'),
      );
    }
    setTyped('');
    onChoose(code);
  };
  return (
    <View style={styles.other}>
      <Heading>{translate('country.dontSee')}</Heading>
      <Text style={styles.note}>{translate('country.dontSeeNote')}</Text>
      <TextField
        label={translate('country.manualCode')}
        placeholder={translate('country.manualCode')}
        value={typed}
        onChangeText={setTyped}
        onSubmitEditing={save}
        maxLength={2}
        autoCapitalize="characters"
        autoCorrect={false}
      />
      <Button variant="secondary" label={translate('country.setCode')} onPress={save} />
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    countries: { gap: spacing.sm },
    note: { ...typography.bodySmall, color: colors.textSecondary },
    other: { gap: spacing.md, paddingTop: spacing.md, borderTopWidth: 1, borderTopColor: colors.border },
  }),
);
