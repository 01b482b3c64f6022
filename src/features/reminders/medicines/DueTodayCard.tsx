import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';
import type { DueDose } from '../../../api/reminders/medications';
import { formatClockTz } from '../../../lib/dates/englishDates';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { Card } from '../../../ui/cards/Card';
import { Heading } from '../../../ui/text/Heading';
import { spacing, themed } from '../../../ui/theme/theme';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import { DoseRow } from './DoseRow';
import { dueStatusLabel, isOpen } from './dueStatus';
import { useDueDoses } from './useDueDoses';

type DueTodayCardProps = {
  title: string;
  /** What a screen reader says of a row. */
  spoken: (dose: { name: string; time: string; status: string }) => string;
};

/** Today's doses that nobody has taken or skipped; nothing without one, or without an answer. */
export function DueTodayCard({ title, spoken }: DueTodayCardProps) {
  const styles = useStyles();
  const navigation = useNavigation<NavigationProp<MoreRoutes>>();
  const { data } = useDueDoses(useLocalDate());
  const open = data?.items.filter(isOpen) ?? [];
  if (!open.length) return null;
  const openDose = ({ medicationId, scheduledFor }: DueDose) =>
    navigation.navigate('MedicineOccurrence', { medicationId, scheduledFor });
  return (
    <Card style={styles.card}>
      <Heading level={3} style={styles.title}>
        {title}
      </Heading>
      {open.map((dose) => {
        const time = formatClockTz(dose.scheduledFor);
        return (
          <DoseRow
            key={`${dose.medicationId} ${dose.scheduledFor}`}
            dose={dose}
            icon="bell"
            title={`${dose.name} · ${time}`}
            spoken={spoken({ name: dose.name, time, status: dueStatusLabel(dose) })}
            onPress={() => openDose(dose)}
          />
        );
      })}
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { borderWidth: 1.5, borderColor: colors.accent, gap: spacing.xs },
    title: { color: colors.accentText },
  }),
);
