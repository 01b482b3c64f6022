import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { RowGroup } from '../../../../ui/settings/plain/RowGroup';
import { ToggleRow } from '../../../../ui/settings/plain/ToggleRow';
import { spacing } from '../../../../ui/theme/theme';
import { FormHeading } from '../../form/FormHeading';
import type { MedicineCardProps } from './TimesCard';

const SWITCHES = [
  {
    field: 'pushEnabled',
    title: 'ui.more.medicationForm.pushTitle',
    subtitle: 'ui.more.medicationForm.pushSubtitle',
  },
  {
    field: 'soundEnabled',
    title: 'ui.more.medicationForm.soundTitle',
    subtitle: 'ui.more.medicationForm.soundSubtitle',
  },
  {
    field: 'vibrationEnabled',
    title: 'ui.more.medicationForm.vibrationTitle',
    subtitle: 'ui.more.medicationForm.vibrationSubtitle',
  },
  {
    field: 'detailedPreview',
    title: 'ui.more.medicationForm.previewTitle',
    subtitle: 'ui.more.medicationForm.previewSubtitle',
  },
  {
    field: 'isActive',
    title: 'ui.more.medicationForm.remindersOnTitle',
    subtitle: 'ui.more.medicationForm.remindersOnSubtitle',
  },
] as const;

/** How the alerts come. Only a medicine that is there already can be paused. */
export function AlertSwitches({ draft, change, isNew }: MedicineCardProps & { isNew: boolean }) {
  const translate = useTranslate();
  return (
    <View style={styles.panel}>
      <FormHeading
        title={translate('ui.more.medicationForm.advanced')}
        mark={translate('ui.more.medicationForm.optional')}
      />
      <RowGroup>
        {SWITCHES.filter(({ field }) => !isNew || field !== 'isActive').map(({ field, title, subtitle }) => (
          <ToggleRow
            key={field}
            title={translate(title)}
            subtitle={translate(subtitle)}
            value={draft[field]}
            onValueChange={(value) => change({ [field]: value })}
          />
        ))}
      </RowGroup>
    </View>
  );
}

const styles = StyleSheet.create({ panel: { gap: spacing.sm } });
