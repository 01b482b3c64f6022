import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AiCoachMessage } from '../../../api/ai-coach/aiCoach';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { formatTimeOfDay } from '../../../lib/dates/clockTimes';
import { LabelSurface } from '../../../ui/buttons/LabelSurface';
import { Icon } from '../../../ui/Icon';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { Bubble } from './Bubble';

type MessageBubbleProps = {
  message: AiCoachMessage;
  onWhy: (message: AiCoachMessage) => void;
  onReport: (message: AiCoachMessage) => void;
};

export const MessageBubble = memo(function MessageBubble({ message, onWhy, onReport }: MessageBubbleProps) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { role, content, hidden, sources, createdAt } = message;
  const isMine = role === 'user';
  return (
    <Bubble isMine={isMine}>
      <Text selectable style={[styles.content, isMine && styles.mine, hidden && styles.hidden]}>
        {content}
      </Text>
      {!isMine && !hidden && (
        <View style={styles.links}>
          {sources.length > 0 && (
            <Link
              label={translate('ui.recover.aiCoach.whyThis')}
              mark={<Icon name="info" size={14} color={colors.aiText} />}
              hint={translate('ui.recover.aiCoach.whyThisHint')}
              onPress={() => onWhy(message)}
            />
          )}
          <Link
            label={translate('ui.recover.aiCoach.report')}
            spokenLabel={translate('ui.recover.aiCoach.reportThisAnswer')}
            hint={translate('ui.recover.aiCoach.reportHint', { brand: BRAND_NAME })}
            onPress={() => onReport(message)}
          />
        </View>
      )}
      <Text style={[styles.time, isMine && styles.mine]}>{formatTimeOfDay(createdAt)}</Text>
    </Bubble>
  );
});

type LinkProps = {
  label: string;
  spokenLabel?: string;
  hint: string;
  mark?: React.ReactNode;
  onPress: () => void;
};

function Link({ label, spokenLabel = label, hint, mark, onPress }: LinkProps) {
  const styles = useStyles();
  return (
    <LabelSurface
      label={label}
      aria-label={spokenLabel}
      accessibilityHint={hint}
      mark={mark}
      onPress={onPress}
      radius={radius.sm}
      ringOffset={-6}
      pressedOpacity={0.7}
      style={styles.link}
      contentStyle={styles.target}
      labelStyle={styles.linkLabel}
    />
  );
}

// A full-sized target that takes less room than one.
const REACH = 14;

const useStyles = themed((colors) =>
  StyleSheet.create({
    content: { ...typography.body, color: colors.textPrimary },
    mine: { color: colors.textOnAccent },
    hidden: { fontStyle: 'italic', color: colors.textMuted },
    links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: spacing.md, marginTop: spacing.xs },
    link: { marginVertical: -REACH + spacing.xs },
    target: { gap: spacing.xs, paddingHorizontal: 0, paddingVertical: REACH },
    linkLabel: { ...typography.label, color: colors.aiText },
    time: { ...typography.meta, alignSelf: 'flex-end', color: colors.textMuted },
  }),
);
