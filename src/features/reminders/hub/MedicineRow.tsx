import { View } from 'react-native';
import type { Medication } from '../../../api/reminders/medications';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Pill } from '../../../ui/cards/Pill';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { radius, useTheme } from '../../../ui/theme/theme';
import { useRowStyles } from './rowStyles';
import { medicineWords } from './rowWords';

type MedicineRowProps = { medicine: Medication; today: string; onPress: () => void };

export function MedicineRow({ medicine, today, onPress }: MedicineRowProps) {
  const { colors } = useTheme();
  const styles = useRowStyles();
  const translate = useTranslate();
  const { name, dosage, isActive } = medicine;
  const { detail, schedule, dates, hasEnded } = medicineWords(medicine, today);
  return (
    <PressSurface
      aria-label={translate('ui.more.reminders.medicineEditA11y', {
        name: [name, dosage].filter(Boolean).join(', '),
      })}
      onPress={onPress}
      radius={radius.sm}
      pressedOpacity={0.85}
      contentStyle={styles.content}
    >
      <View style={[styles.tile, { backgroundColor: `${colors.pink}24` }]}>
        <Icon name="pill" size={20} color={colors.pink} />
      </View>
      <View style={styles.lines}>
        <Text style={styles.title}>{name}</Text>
        <Text style={styles.detail}>{detail}</Text>
        <Text style={styles.detail}>{schedule}</Text>
        {dates && <Text style={[styles.dates, hasEnded && styles.ended]}>{dates}</Text>}
        {!isActive && <Pill label={translate('ui.more.reminders.paused')} />}
      </View>
      <Icon name="chevron-right" size={20} color={colors.textMuted} />
    </PressSurface>
  );
}
