import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { Card } from '../../../../ui/cards/Card';
import { Eyebrow } from '../../../../ui/cards/Eyebrow';
import { Icon } from '../../../../ui/Icon';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../../ui/theme/theme';
import { ageFromDob, dobParts, formatDob } from './birthDate';
import { DateOfBirthSheet, type TypedDate } from './DateOfBirthSheet';

const UNDER_AGE = 18;

type DateOfBirthCardProps = {
  /** YYYY-MM-DD */
  value: string | undefined;
  onChange: (dob: string) => void;
};

export const DateOfBirthCard = ({ value, onChange }: DateOfBirthCardProps) => {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const [sheetOpen, setSheetOpen] = useState(false);
  // Kept here, so that a date which was typed and not saved is still there the next time.
  const [typed, setTyped] = useState<TypedDate>({ day: '', month: '', year: '' });

  const date = formatDob(value);
  const age = ageFromDob(value);
  const known = age !== null && age >= 0;

  const open = () => {
    const stored = dobParts(value);
    if (stored) {
      setTyped({ day: String(stored.day), month: String(stored.month), year: value?.slice(0, 4) ?? '' });
    }
    setSheetOpen(true);
  };

  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <PressSurface
          aria-label={
            date
              ? translate('ui.components.aboutYouParts.dobA11yChange', { date })
              : translate('ui.components.aboutYouParts.dobA11ySelect')
          }
          onPress={open}
          radius={radius.sm}
          pressedOpacity={0.7}
          style={styles.date}
          contentStyle={styles.dateContent}
        >
          <Eyebrow>{translate('ui.components.aboutYouParts.dobEyebrow')}</Eyebrow>
          <Text style={[styles.large, !date && styles.unset]}>
            {date || translate('ui.components.aboutYouParts.selectDate')}
          </Text>
        </PressSurface>
        <View style={styles.age}>
          <Text style={styles.small}>{translate('ui.components.aboutYouParts.age')}</Text>
          <Text style={[styles.large, styles.years]}>{known ? age : '–'}</Text>
          {known && (
            <Text style={styles.small}>
              {translate(
                age < UNDER_AGE ? 'ui.components.aboutYouParts.under18' : 'ui.components.aboutYouParts.adult',
              )}
            </Text>
          )}
        </View>
      </View>
      <View style={styles.note}>
        <Icon name="info" size={14} color={colors.textMuted} />
        <Text style={[styles.small, styles.noteText]}>
          {translate('ui.components.aboutYouParts.ageNote')}
        </Text>
      </View>
      <DateOfBirthSheet
        visible={sheetOpen}
        typed={typed}
        onType={setTyped}
        onClose={() => setSheetOpen(false)}
        onSave={(dob) => {
          onChange(dob);
          setSheetOpen(false);
        }}
      />
    </Card>
  );
};

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    row: { flexDirection: 'row', alignItems: 'flex-start', gap: spacing.md },
    date: { flex: 1 },
    dateContent: { minHeight: touch.min, justifyContent: 'center', gap: spacing.xs },
    large: { fontFamily: fonts.displaySemi, fontSize: 20, lineHeight: 26 },
    unset: { color: colors.textMuted },
    age: { alignItems: 'flex-end', gap: spacing.xs },
    years: { color: colors.accentText },
    small: { ...typography.meta, color: colors.textSecondary },
    note: { flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
    noteText: { flexShrink: 1 },
  }),
);
