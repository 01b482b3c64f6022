import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { View } from 'react-native';
import { type DueDose, medicationsQuery } from '../../../api/reminders/medications';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { DoseRow } from './DoseRow';
import { doseDetail } from './dueLists';
import { dueStatusLabel } from './dueStatus';

type DoseRowsProps = { doses: readonly DueDose[]; areYesterdays?: boolean };

/** Doses with the meals that they go with; each leads to its own page. */
export function DoseRows({ doses, areYesterdays = false }: DoseRowsProps) {
  const translate = useTranslate();
  const navigation = useNavigation<NavigationProp<MoreRoutes>>();
  const { data: medications } = useQuery(medicationsQuery());
  return (
    <View>
      {doses.map((dose) => {
        const { medicationId, scheduledFor, name } = dose;
        const time = doseDetail(dose, medications);
        const detail = areYesterdays ? translate('ui.more.medicineDue.yesterdayAt', { time }) : time;
        return (
          <DoseRow
            key={`${medicationId} ${scheduledFor}`}
            dose={dose}
            icon="pill"
            title={name}
            detail={detail}
            spoken={translate('ui.more.medicineDue.rowA11y', { name, detail, status: dueStatusLabel(dose) })}
            onPress={() => navigation.navigate('MedicineOccurrence', { medicationId, scheduledFor })}
          />
        );
      })}
    </View>
  );
}
