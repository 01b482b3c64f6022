import { StyleSheet, View } from 'react-native';
import { Defs, LinearGradient, Rect, Stop, Svg } from 'react-native-svg';
import type { InsightCard } from '../../../api/progress/progress';
import { useTranslate } from '../../../i18n/useTranslate';
import { Icon } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, spacing, typography } from '../../../ui/theme/theme';

const WHITE = '#ffffff';
const BLUE = '#4F6BED';

/** The same in light and dark. */
export function GoalInsight({ card: { body, footnote } }: { card: InsightCard }) {
  const translate = useTranslate();
  return (
    <View style={styles.card}>
      <Svg aria-hidden width="100%" height="100%" style={styles.ground}>
        <Defs>
          <LinearGradient id="goal-insight" x1="0" y1="0" x2="1" y2="1">
            <Stop offset="0" stopColor={BLUE} />
            <Stop offset="1" stopColor="#8B5CF6" />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill="url(#goal-insight)" />
      </Svg>
      <View style={styles.top}>
        <Text style={styles.caption}>{translate('ui.progress.progressInsights.goalProgress')}</Text>
        <Icon name="target" color={WHITE} />
      </View>
      <Heading size="h2" style={styles.body}>
        {body}
      </Heading>
      {footnote ? <Text style={styles.footnote}>{footnote}</Text> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: 12,
    padding: spacing.md,
    borderRadius: radius.card,
    overflow: 'hidden',
    // On a phone the drawing stays as high as it was when the words become more.
    backgroundColor: BLUE,
  },
  ground: { position: 'absolute', top: 0, left: 0 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.sm },
  caption: { fontFamily: fonts.bodyBold, fontSize: 13, letterSpacing: 1.2, color: WHITE },
  body: { color: WHITE },
  footnote: {
    ...typography.meta,
    paddingTop: spacing.sm,
    borderTopWidth: 1,
    borderTopColor: 'rgba(255, 255, 255, 0.25)',
    textAlign: 'right',
    color: WHITE,
  },
});
