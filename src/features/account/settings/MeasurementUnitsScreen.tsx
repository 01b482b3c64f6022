import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';
import { useProfileChange } from '../../../auth/useProfileChange';
import { translate as translateNow } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { imperialSwitch } from '../../../lib/measures/imperialSwitch';
import { resolveUnits, unnamedUnits } from '../../../lib/measures/measures';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Card } from '../../../ui/cards/Card';
import { showFailure } from '../../../ui/dialogs/showFailure';
import { WrappingRow } from '../../../ui/layout/WrappingRow';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { GroupHeader } from '../../../ui/settings/plain/GroupHeader';
import { UnitToggle } from '../../../ui/settings/plain/UnitToggle';
import { Text } from '../../../ui/text/Text';
import { fonts, themed, typography } from '../../../ui/theme/theme';
import { useLocalFlag } from '../../../ui/useLocalFlag';
import { QUANTITIES } from './units';

/** Where a unit isn't written as it is called in the profile. */
const LABELS: { [unit: string]: string } = { lb: 'lbs', C: '°C', F: '°F' };

const reportFailure = (failure: unknown) =>
  showFailure(
    failure,
    translateNow('ui.more.measurementUnits.saveErrorTitle'),
    translateNow('ui.more.measurementUnits.saveErrorBody'),
  );

export function MeasurementUnitsScreen({
  navigation,
}: NativeStackScreenProps<MoreRoutes, 'MeasurementUnits'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const { shown, change } = useProfileChange(reportFailure);
  const units = resolveUnits(shown.unitPreferences, shown.unitSystem, useLocalFlag(imperialSwitch));
  const unnamed = unnamedUnits(shown.unitPreferences, units);
  return (
    <RecoverShell title={translate('ui.more.measurementUnits.title')} centered onBack={navigation.goBack}>
      <Text style={styles.text}>{translate('ui.more.measurementUnits.intro')}</Text>
      <GroupHeader>{translate('ui.more.measurementUnits.preferenceGroups')}</GroupHeader>
      {QUANTITIES.map(({ field, title, units: choices }) => (
        <Card key={field}>
          <WrappingRow
            end={
              <UnitToggle
                label={translate(title)}
                options={choices.map((value) => ({
                  value,
                  label:
                    value === 'mi' ? translate('ui.more.measurementUnits.miles') : (LABELS[value] ?? value),
                }))}
                value={units[field]}
                onChange={(unit) => change({ unitPreferences: { ...unnamed, [field]: unit } })}
              />
            }
          >
            <Text style={styles.quantity}>{translate(title)}</Text>
          </WrappingRow>
        </Card>
      ))}
      <Text style={[styles.text, styles.footer]}>{translate('ui.more.measurementUnits.footer')}</Text>
    </RecoverShell>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.bodySmall, color: colors.textSecondary },
    quantity: { fontFamily: fonts.bodySemi, color: colors.textPrimary },
    footer: { textAlign: 'center' },
  }),
);
