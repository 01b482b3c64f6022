import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { Text } from '../../../ui/text/Text';
import { fonts, themed } from '../../../ui/theme/theme';

/** Marks what the member's coach has chosen. */
export function CoachTag({ label }: { label?: string }) {
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.tag}>
      <Text style={styles.label}>{label ?? translate('coachPlan.fromYourCoach')}</Text>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    tag: {
      alignSelf: 'flex-start',
      paddingHorizontal: 7,
      paddingVertical: 2,
      borderRadius: 8,
      backgroundColor: colors.accentSoft,
    },
    label: { fontFamily: fonts.bodySemi, fontSize: 12, color: colors.accentText },
  }),
);
