import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../i18n/useTranslate';
import type { MoreRoutes } from '../../../navigation/tabRoutes';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Icon } from '../../../ui/Icon';
import { LearnMoreLink } from '../../../ui/learnMore/LearnMoreLink';
import { RecoverShell } from '../../../ui/recover/RecoverShell';
import { RowGroup } from '../../../ui/settings/plain/RowGroup';
import { SettingRow } from '../../../ui/settings/plain/SettingRow';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { setSuggestionMode, useDailyReviewStore } from '../../suggestions/dailyReviewStore';

const MODES = [
  { mode: 'ask', label: 'ui.more.suggestionsSettings.modeAsk' },
  { mode: 'weekly', label: 'ui.more.suggestionsSettings.modeWeekly' },
  { mode: 'off', label: 'ui.more.suggestionsSettings.modeOff' },
] as const;

export function SuggestionsSettingsScreen({
  navigation,
}: NativeStackScreenProps<MoreRoutes, 'SuggestionsSettings'>) {
  const styles = useStyles();
  const translate = useTranslate();
  const { ready, mode: chosen } = useDailyReviewStore();
  const question = translate('ui.more.suggestionsSettings.chooseOne');
  return (
    <RecoverShell title={translate('ui.more.suggestionsSettings.title')} centered onBack={navigation.goBack}>
      <Text style={styles.text}>{translate('ui.more.suggestionsSettings.intro')}</Text>
      <Text style={styles.question}>{question}</Text>
      <View role="radiogroup" aria-label={question}>
        <RowGroup>
          {MODES.map(({ mode, label }) => (
            <ModeRow
              key={mode}
              title={translate(label)}
              isChosen={ready && mode === chosen}
              disabled={!ready}
              onPress={() => setSuggestionMode(mode)}
            />
          ))}
        </RowGroup>
      </View>
      <RowGroup>
        <SettingRow
          title={translate('ui.more.suggestionsSettings.decisionHistory')}
          onPress={() => navigation.navigate('ProgressSection', { screen: 'DecisionHistory' })}
        />
      </RowGroup>
      <Text style={[styles.text, styles.footer]}>{translate('ui.more.suggestionsSettings.footer')}</Text>
      <View style={styles.learnMore}>
        <LearnMoreLink topic="daily_review" label={translate('ui.more.suggestionsSettings.howItWorks')} />
      </View>
    </RecoverShell>
  );
}

type ModeRowProps = { title: string; isChosen: boolean; disabled: boolean; onPress: () => void };

function ModeRow({ title, isChosen, disabled, onPress }: ModeRowProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <PressSurface
      role="radio"
      aria-label={title}
      selected={isChosen}
      disabled={disabled}
      onPress={onPress}
      radius={radius.sm}
      ringOffset={-3}
      pressedOpacity={0.85}
      style={disabled && styles.disabled}
      contentStyle={styles.mode}
    >
      <Text style={styles.title}>{title}</Text>
      {isChosen && <Icon name="check" size={18} strokeWidth={2.5} color={colors.accentText} />}
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.bodySmall, color: colors.textSecondary },
    question: { ...typography.label, color: colors.textPrimary },
    mode: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: spacing.sm,
      minHeight: 52,
      paddingHorizontal: spacing.md,
      paddingVertical: spacing.sm,
    },
    title: { flex: 1, fontFamily: fonts.bodySemi, color: colors.textPrimary },
    disabled: { opacity: 0.55 },
    footer: { textAlign: 'center' },
    learnMore: { alignItems: 'center' },
  }),
);
