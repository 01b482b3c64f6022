import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { TodayRoutes } from '../../../navigation/tabRoutes';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { Heading } from '../../../ui/text/Heading';
import { spacing } from '../../../ui/theme/theme';
import { NextDoseRow } from './NextDoseRow';
import { WaterRow } from './WaterRow';

/** What to drink and which medicine to take next. */
export function DailyRemindersCard() {
  const translate = useTranslate();
  const { navigate } = useNavigation<NativeStackNavigationProp<TodayRoutes>>();
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Heading>{translate('ui.today.today.dailyReminders')}</Heading>
        <TextLink
          label={translate('ui.today.today.viewAll')}
          spokenLabel={translate('ui.today.today.viewAllRemindersA11y')}
          onPress={() => navigate('Schedule')}
        />
      </View>
      <WaterRow />
      <NextDoseRow />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing.sm,
  },
});
