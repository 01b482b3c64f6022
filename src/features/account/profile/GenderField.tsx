import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { OnboardingProfile } from '../../../api/account/onboarding';
import type { TextKey } from '../../../i18n/translate';
import { useTranslate } from '../../../i18n/useTranslate';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch } from '../../../ui/theme/theme';
import { FieldButton } from './Field';

type Gender = OnboardingProfile['gender'];

const LABELS = {
  male: 'ui.more.editProfile.genderMale',
  female: 'ui.more.editProfile.genderFemale',
  other: 'ui.more.editProfile.genderOther',
} satisfies Record<Gender, TextKey>;

type GenderFieldProps = { value: Gender | undefined; disabled: boolean; onChange: (gender: Gender) => void };

export function GenderField({ value, disabled, onChange }: GenderFieldProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  const label = translate('ui.more.editProfile.genderLabel');
  return (
    <>
      <FieldButton
        label={label}
        // The server may know others.
        value={value ? translate(LABELS[value] ?? value) : translate('ui.more.editProfile.notSet')}
        unset={!value}
        capitalized
        expanded={isOpen}
        disabled={disabled}
        onPress={() => setIsOpen(!isOpen)}
      />
      {isOpen && (
        <View role="radiogroup" aria-label={label} style={styles.choices}>
          {(Object.keys(LABELS) as Gender[]).map((gender) => (
            <PressSurface
              key={gender}
              role="radio"
              selected={gender === value}
              onPress={() => {
                onChange(gender);
                setIsOpen(false);
              }}
              radius={radius.md}
              pressedOpacity={0.85}
              style={[styles.choice, gender === value && styles.chosen]}
              contentStyle={styles.choiceContent}
            >
              <Text style={[styles.choiceLabel, gender === value && styles.chosenLabel]}>
                {translate(LABELS[gender])}
              </Text>
            </PressSurface>
          ))}
        </View>
      )}
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    choices: { flexDirection: 'row', gap: spacing.sm },
    choice: { flex: 1, backgroundColor: colors.surface },
    chosen: { backgroundColor: colors.accent },
    choiceContent: {
      alignItems: 'center',
      justifyContent: 'center',
      minHeight: touch.min,
      padding: spacing.sm,
    },
    choiceLabel: { fontFamily: fonts.bodySemi, color: colors.textPrimary, textTransform: 'capitalize' },
    chosenLabel: { color: colors.textOnAccent },
  }),
);
