import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { learnArticlesQuery } from '../../../api/help/learnArticles';
import { useAuth } from '../../../auth/AuthProvider';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { openInTab } from '../../../navigation/openInTab';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { appConfig } from '../../../platform/appConfig';
import { EarlyTapGuard } from '../../../ui/buttons/EarlyTapGuard';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { ListRow } from '../../../ui/cards/ListRow';
import { MyAvatar } from '../../../ui/marks/MyAvatar';
import { ScreenContainer } from '../../../ui/screen/ScreenContainer';
import { RowGroup } from '../../../ui/settings/plain/RowGroup';
import { Text } from '../../../ui/text/Text';
import { radius, themed, typography, useTheme } from '../../../ui/theme/theme';
import { useCycle } from '../../cycle/diary/useCycle';
import { HubRow } from './HubRow';

/** What has no tab of its own. */
export function MoreScreen({ navigation }: NativeStackScreenProps<MoreRoutes, 'MoreHub'>) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { user } = useAuth();
  const cycle = useCycle();
  const learn = useQuery({ ...learnArticlesQuery(), staleTime: 5 * 60_000 }).data;
  return (
    <ScreenContainer
      title={translate('more.title')}
      subtitle={translate('ui.more.more.subtitle', { brand: BRAND_NAME })}
      right={
        <PressSurface
          aria-label={translate('ui.more.more.openProfile')}
          onPress={() => navigation.navigate('Profile')}
          hitSlop={2}
          radius={radius.pill}
          pressedOpacity={0.8}
        >
          <MyAvatar name={user?.fullName} size={44} />
        </PressSurface>
      }
    >
      <ListRow
        icon="gift"
        tint={colors.warning}
        tintSoft={colors.warningSoft}
        title={translate('more.rows.referral.label')}
        onPress={() => navigation.navigate('Referral')}
      />
      <RowGroup>
        <HubRow
          icon="calendar"
          tint={colors.accent}
          label={translate('ui.more.more.mySchedule')}
          badge={translate('ui.more.more.badgeToday')}
          onPress={() => navigation.dispatch(openInTab('Today', 'Schedule'))}
        />
        <HubRow
          icon="trending-up"
          tint={colors.success}
          label={translate('more.rows.progress.label')}
          onPress={() => navigation.navigate('ProgressSection')}
        />
        <HubRow
          icon="scale"
          tint={colors.aiAccent}
          label={translate('ui.more.more.bodyComposition')}
          onPress={() => navigation.navigate('ProgressSection', { screen: 'BodyComposition' })}
        />
        <HubRow
          icon="trophy"
          tint={colors.accent}
          label={translate('ui.more.more.yourLifetime')}
          badge={translate('ui.more.more.badgeNew')}
          onPress={() => navigation.navigate('TimelineOverview')}
        />
        <HubRow
          icon="message"
          tint={colors.success}
          label={translate('ui.more.more.coach')}
          onPress={() => navigation.navigate('ProfessionalRelationship')}
        />
        <HubRow
          icon="bell"
          tint={colors.aiAccent}
          label={translate('ui.more.more.addReminder')}
          onPress={() => {
            // Saving and going back lead to the list, where medicines are added too.
            navigation.navigate('Reminders');
            navigation.navigate('ReminderForm');
          }}
        />
        {learn?.articles.length ? (
          <EarlyTapGuard>
            <HubRow
              icon="file-text"
              tint={colors.success}
              label={translate('ui.more.more.learn')}
              onPress={() => navigation.navigate('Learn')}
            />
          </EarlyTapGuard>
        ) : null}
        {cycle.visible && (
          <HubRow
            icon="droplet"
            tint={colors.tertiary}
            iconColor={colors.onTertiary}
            label={translate('ui.cycle.title')}
            onPress={() => navigation.navigate('Cycle')}
          />
        )}
      </RowGroup>
      <Text style={styles.version}>
        {translate('ui.more.more.version', { brand: BRAND_NAME, version: appConfig.version || '—' })}
      </Text>
    </ScreenContainer>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    version: { ...typography.meta, color: colors.textMuted, textAlign: 'center' },
  }),
);
