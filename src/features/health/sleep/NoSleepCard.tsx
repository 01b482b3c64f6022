import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { RecoverRoutes } from '../../../navigation/tabRoutes';
import { Card } from '../../../ui/cards/Card';
import { ActionButton } from '../../../ui/recover/ActionButton';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import type { SleepWindow } from './sleepWindow';

export function NoSleepCard({ window }: { window: SleepWindow }) {
  const styles = useStyles();
  const translate = useTranslate();
  const navigation = useNavigation<NativeStackNavigationProp<RecoverRoutes>>();
  return (
    <Card style={styles.card}>
      <Heading>
        {translate(window === '7' ? 'ui.recover.sleep.noSleepLast7' : 'ui.recover.sleep.noSleepLast30')}
      </Heading>
      <Text style={styles.body}>{translate('ui.recover.sleep.noSleepBody')}</Text>
      <View style={styles.buttons}>
        <ActionButton
          label={translate('ui.recover.sleep.logSleep')}
          onPress={() => navigation.navigate('Recovery')}
          style={styles.button}
        />
        <ActionButton
          variant="dark"
          label={translate('ui.recover.sleep.connectDevice')}
          onPress={() => navigation.navigate('ConnectedDevices')}
          style={styles.button}
        />
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm },
    body: { ...typography.bodySmall, color: colors.textSecondary },
    buttons: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.xs },
    button: { flex: 1 },
  }),
);
