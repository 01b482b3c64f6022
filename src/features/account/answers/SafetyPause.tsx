import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { Button } from '../../../ui/buttons/Button';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography, useTheme } from '../../../ui/theme/theme';

/** What a member reads who has just told of a heart condition. */
export function SafetyPause({ onDone }: { onDone: () => void }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <>
      <Card role="alert" aria-live="assertive" style={styles.card}>
        <View style={styles.heading}>
          <Icon name="alert-triangle" size={22} color={colors.warning} />
          <Heading style={styles.title}>{translate('ui.more.healthSafety.checkWithDoctor')}</Heading>
        </View>
        <Text style={styles.text}>{translate('ui.more.healthSafety.pauseBody', { brand: BRAND_NAME })}</Text>
      </Card>
      <Button label={translate('ui.more.healthSafety.done')} onPress={onDone} />
    </>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm, borderWidth: 1, borderColor: colors.warning },
    heading: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
    title: { flexShrink: 1 },
    text: { ...typography.body, color: colors.textSecondary },
  }),
);
