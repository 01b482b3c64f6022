import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import type { TimelineEvent, TimelineEventType } from '../../../../api/progress/timeline';
import { useTranslate } from '../../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../../lib/brand';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { HeaderIconButton } from '../../../../ui/buttons/HeaderIconButton';
import { Card } from '../../../../ui/cards/Card';
import { Pill } from '../../../../ui/cards/Pill';
import { useShareText } from '../../../../ui/dialogs/useShareText';
import { Icon, type IconName } from '../../../../ui/Icon';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { fonts, spacing, themed, typography, useTheme } from '../../../../ui/theme/theme';
import { useMeasureUnits } from '../../../../ui/useMeasureUnits';
import { EvidencePill } from '../EvidencePill';
import { InsightCard } from '../InsightCard';
import { CATEGORY_COLOR, CATEGORY_LABEL, eventShareText, fmtDate, TYPE_LABEL } from '../timelineFormat';
import { ProgressionCard } from './ProgressionCard';

type Props = NativeStackScreenProps<MoreRoutes, 'TimelineEvent'>;

const TYPE_ICON: Record<TimelineEventType, IconName> = {
  pr: 'trophy',
  milestone: 'sparkles',
  program_complete: 'check',
  weight: 'scale',
  measurement: 'ruler',
  cardio: 'footprints',
  recovery: 'moon',
  health: 'heart-pulse',
  start: 'flame',
};

export function TimelineEventScreen({ navigation, route }: Props) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const share = useShareText();
  const { weightUnit } = useMeasureUnits();
  const { event } = route.params;
  const { progression, context, detail } = event;
  return (
    <ScreenContainer
      title={translate('ui.timeline.timelineEvent.title')}
      onBack={navigation.goBack}
      right={
        <HeaderIconButton
          once
          icon="share"
          label={translate('ui.timeline.timelineEvent.shareA11y')}
          onPress={() => share(eventShareText(event))}
        />
      }
    >
      <EventFacts {...event} />
      {progression ? (
        <ProgressionCard {...progression} />
      ) : (
        <Card>
          <Text style={styles.text}>{detail}</Text>
        </Card>
      )}
      {context ? (
        <Card style={styles.context}>
          <Icon name="flame" size={18} color={colors.orange} />
          <Text style={[styles.text, styles.words]}>
            {translate('ui.timeline.timelineEvent.loggedDuring', { where: context })}
          </Text>
        </Card>
      ) : null}
      {/* The next weight is one that can be loaded in kilograms. */}
      {progression?.unit === 'kg' && weightUnit === 'kg' && progression.nextTarget != null && (
        <InsightCard
          caption={translate('ui.timeline.timelineEvent.insightTitle', { brand: BRAND_NAME.toUpperCase() })}
          text={translate('ui.timeline.timelineEvent.insightBody', {
            current: progression.current.value,
            target: progression.nextTarget,
          })}
        />
      )}
    </ScreenContainer>
  );
}

/** What it was, and when. */
function EventFacts({ category, type, title, occurredAt, evidence, source }: TimelineEvent) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const color = colors[CATEGORY_COLOR[category]];
  return (
    <Card style={styles.facts}>
      <View style={[styles.circle, { backgroundColor: `${color}26` }]}>
        <Icon name={TYPE_ICON[type]} size={26} color={color} />
      </View>
      <Text style={[styles.kind, { color }]}>
        {translate(CATEGORY_LABEL[category])} — {translate(TYPE_LABEL[type])}
      </Text>
      <Heading size="h2" style={styles.title}>
        {title}
      </Heading>
      <Text style={styles.text}>
        {fmtDate(occurredAt, { month: 'long', day: 'numeric', year: 'numeric' })}
      </Text>
      <View style={styles.pills}>
        <EvidencePill evidence={evidence} />
        <Pill label={source} />
      </View>
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    text: { ...typography.bodySmall, color: colors.textSecondary },
    context: { flexDirection: 'row', gap: 12 },
    words: { flex: 1 },
    facts: { alignItems: 'center', gap: spacing.sm },
    circle: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center', borderRadius: 26 },
    kind: { fontFamily: fonts.bodySemi, fontSize: 13, lineHeight: 18, textAlign: 'center' },
    title: { textAlign: 'center' },
    pills: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: spacing.sm },
  }),
);
