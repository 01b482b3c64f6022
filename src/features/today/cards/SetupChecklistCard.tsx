import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { onboardingProfileQuery } from '../../../api/account/onboarding';
import { workoutHistoryQuery } from '../../../api/training/workoutHistory';
import { useTranslate } from '../../../i18n/useTranslate';
import { openFirstScreen, openInTab } from '../../../navigation/openInTab';
import { notifications } from '../../../platform/notifications';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { ProgressBar } from '../../../ui/recover/ProgressBar';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography, useTheme } from '../../../ui/theme/theme';
import { useGymMembership } from '../../training/gym/useMyGym';
import { type SetupItem, type SetupKey, setupItems } from './setupItems';
import { useKeptText } from './useKeptText';

/** The phone's, not the member's. */
const HIDDEN = 'today.setupChecklist.hidden';

/** Read at each return: the member may have been in the phone's settings. Undefined until the phone has answered. */
const useMayRemind = () => {
  const [mayRemind, setMayRemind] = useState<boolean>();
  useFocusEffect(
    useCallback(() => {
      let isFocused = true;
      notifications.permission().then(
        (permission) => isFocused && setMayRemind(permission === 'granted'),
        () => isFocused && setMayRemind(false),
      );
      return () => {
        isFocused = false;
      };
    }, []),
  );
  return mayRemind;
};

/** Leads a new member through the first steps, until the last one is done or they have had enough of it. */
export function SetupChecklistCard() {
  const styles = useStyles();
  const translate = useTranslate();
  const [hidden, keepHidden] = useKeptText(HIDDEN);
  const { data: profile } = useQuery(onboardingProfileQuery());
  const { data: history } = useQuery(workoutHistoryQuery());
  const gym = useGymMembership();
  const mayRemind = useMayRemind();
  const [showsDone, setShowsDone] = useState(false);
  if (hidden === undefined || hidden === '1' || !profile || !history) return null;
  // Whoever has done everything would see the card come and go.
  if (mayRemind === undefined) return null;

  const items = setupItems({ profile, history, hasGym: gym !== undefined, notifications: mayRemind });
  const required = items.filter(({ optional }) => !optional);
  const done = required.filter((item) => item.done).length;
  if (done === required.length) return null;
  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Heading>{translate('ui.components.setupChecklistCard.title')}</Heading>
        <TextLink
          label={translate('ui.components.setupChecklistCard.progress', { done, total: required.length })}
          expanded={showsDone}
          onPress={() => setShowsDone(!showsDone)}
        />
      </View>
      <ProgressBar progress={done / required.length} />
      <View>
        {showsDone && items.map((item) => item.done && <DoneRow key={item.key} item={item} />)}
        {items.map((item) => !item.done && <OpenRow key={item.key} item={item} />)}
        <View style={styles.foot}>
          <TextLink
            quiet
            label={translate('ui.components.setupChecklistCard.hide')}
            spokenLabel={translate('ui.components.setupChecklistCard.hideA11y')}
            onPress={() => keepHidden('1')}
          />
        </View>
      </View>
    </Card>
  );
}

function DoneRow({ item }: { item: SetupItem }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  return (
    <View style={styles.row}>
      <View style={[styles.mark, styles.ticked]}>
        <Icon name="check" size={12} strokeWidth={3} color={colors.successText} />
      </View>
      <Text style={styles.done}>{translate(item.labelKey)}</Text>
    </View>
  );
}

const useOpenItem = () => {
  const { dispatch } = useNavigation();
  return (key: SetupKey) => {
    switch (key) {
      case 'workout':
        return openFirstScreen('Train');
      case 'goal':
        return dispatch(openInTab('More', 'MyGoals'));
      case 'body':
        return dispatch(openInTab('More', 'EditProfile'));
      case 'safety':
        return dispatch(openInTab('More', 'HealthSafety'));
      case 'food':
        return dispatch(openInTab('More', 'FoodPreferences'));
      case 'notifications':
        return dispatch(openInTab('More', 'NotificationPermission'));
      case 'gym':
        return dispatch(openInTab('More', 'MyGym'));
    }
  };
};

function OpenRow({ item: { key, openKey, optional } }: { item: SetupItem }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const open = useOpenItem();
  const label = translate(openKey);
  return (
    <PressSurface
      aria-label={
        optional ? translate('ui.components.setupChecklistCard.openOptionalA11y', { label }) : label
      }
      onPress={() => open(key)}
      radius={radius.sm}
      pressedOpacity={0.7}
      contentStyle={[styles.row, styles.open]}
    >
      <View style={styles.mark} />
      <Text style={styles.label}>
        {label}
        {optional && (
          <Text style={styles.optional}> {translate('ui.components.setupChecklistCard.optionalTag')}</Text>
        )}
      </Text>
      <Icon name="chevron-right" size={18} color={colors.textMuted} />
    </PressSurface>
  );
}

const MARK = 20;
const ROW = 38;

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm, paddingVertical: 12 },
    head: {
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      justifyContent: 'space-between',
      columnGap: spacing.sm,
    },
    row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm + spacing.xs, minHeight: ROW },
    // A full-sized target that makes the row no taller.
    open: { minHeight: touch.min, marginVertical: (ROW - touch.min) / 2 },
    mark: {
      width: MARK,
      height: MARK,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1.5,
      borderRadius: MARK / 2,
      borderColor: colors.outline,
    },
    ticked: { borderColor: colors.successSoft, backgroundColor: colors.successSoft },
    done: { ...typography.bodySmall, flex: 1, color: colors.textSecondary },
    label: { fontFamily: fonts.bodySemi, fontSize: 14, lineHeight: 20, flex: 1, color: colors.textPrimary },
    optional: { ...typography.bodySmall, color: colors.textMuted },
    foot: { alignItems: 'flex-start', marginTop: spacing.sm + spacing.xs },
  }),
);
