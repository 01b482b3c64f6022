import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { StyleSheet, View } from 'react-native';
import type { SessionRatingTag } from '../../../../api/coaching/bookings';
import { extractErrorMessage } from '../../../../api/http/errors';
import type { TextKey } from '../../../../i18n/translate';
import { useTranslate } from '../../../../i18n/useTranslate';
import { firstName } from '../../../../lib/firstName';
import { MAX_TEXT_LENGTH } from '../../../../lib/maxTextLength';
import { closePage } from '../../../../navigation/closePage';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../../navigation/useKeepScreenOpen';
import { Button } from '../../../../ui/buttons/Button';
import { PressSurface } from '../../../../ui/buttons/PressSurface';
import { useToast } from '../../../../ui/dialogs/ToastProvider';
import { TextField } from '../../../../ui/fields/TextField';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { fonts, radius, spacing, themed, touch, typography } from '../../../../ui/theme/theme';
import { BodyText } from '../../page/BodyText';
import { STARS, Star } from './Stars';
import { useRatingForm } from './useRatingForm';

type Props = NativeStackScreenProps<MoreRoutes, 'RateSession'>;

const STAR_LABELS: readonly TextKey[] = [
  'ui.coaching.rateSession.starPoor',
  'ui.coaching.rateSession.starFair',
  'ui.coaching.rateSession.starOkay',
  'ui.coaching.rateSession.starGood',
  'ui.coaching.rateSession.starGreat',
];

const TAGS: Record<SessionRatingTag, TextKey> = {
  clear_guidance: 'ui.coaching.rateSession.tagClearGuidance',
  on_time: 'ui.coaching.rateSession.tagOnTime',
  useful_plan_changes: 'ui.coaching.rateSession.tagUsefulPlanChanges',
  good_listener: 'ui.coaching.rateSession.tagGoodListener',
};

export function RateSessionScreen({ navigation, route }: Props) {
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const { bookingId, coachName, context } = route.params;
  const name = firstName(coachName);
  const form = useRatingForm(bookingId, {
    onSaved: () => {
      toast.show(translate('ui.coaching.rateSession.thanks', { name }), 'success');
      closePage({ navigation, route });
    },
    onFailed: (error) =>
      toast.show(extractErrorMessage(error, translate('ui.coaching.rateSession.saveFailed')), 'error'),
  });
  const { stars, tags, comment, isStored, isBegun, saving, chooseStars, toggleTag, write } = form;
  useKeepScreenOpen(isBegun);
  const question = translate('ui.coaching.rateSession.question', { name });
  const labelOf = (n: number) => translate(STAR_LABELS[n - 1]!);

  return (
    <ScreenContainer title={translate('ui.coaching.rateSession.title')} onBack={navigation.goBack}>
      <Heading size="h2">{question}</Heading>
      {context && <BodyText text={context} />}
      <View role="radiogroup" aria-label={question} style={styles.stars}>
        {STARS.map((n) => (
          <PressSurface
            key={n}
            role="radio"
            aria-label={translate('ui.coaching.rateSession.starA11y', { n, label: labelOf(n) })}
            selected={n === stars}
            onPress={() => chooseStars(n)}
            radius={radius.md}
            ringOffset={0}
            pressedOpacity={0.7}
            contentStyle={styles.star}
          >
            <Star isFilled={n <= stars} size={36} />
          </PressSurface>
        ))}
      </View>
      <Text style={[styles.summary, !stars && styles.hint]}>
        {stars
          ? translate('ui.coaching.rateSession.starSummary', { n: stars, label: labelOf(stars) })
          : translate('ui.coaching.rateSession.tapToRate')}
      </Text>
      <Heading>{translate('ui.coaching.rateSession.whatWentWell')}</Heading>
      <View style={styles.tags}>
        {(Object.keys(TAGS) as SessionRatingTag[]).map((tag) => {
          const selected = tags.includes(tag);
          return (
            <PressSurface
              key={tag}
              role="checkbox"
              selected={selected}
              onPress={() => toggleTag(tag)}
              hitSlop={(touch.min - TAG_HEIGHT) / 2}
              radius={radius.pill}
              pressedOpacity={0.85}
              style={[styles.tag, selected && styles.chosenTag]}
              contentStyle={styles.tagContent}
            >
              <Text style={[styles.tagText, selected && styles.chosenTagText]}>{translate(TAGS[tag])}</Text>
            </PressSurface>
          );
        })}
      </View>
      <TextField
        multiline
        numberOfLines={4}
        label={translate('ui.coaching.rateSession.commentPlaceholder')}
        maxLength={MAX_TEXT_LENGTH.ratingComment}
        value={comment}
        onChangeText={(text) => write(text.slice(0, MAX_TEXT_LENGTH.ratingComment))}
      />
      <BodyText text={translate('ui.coaching.rateSession.privacyNote', { name })} />
      <Button
        label={translate(
          isStored ? 'ui.coaching.rateSession.updateRating' : 'ui.coaching.rateSession.submitRating',
        )}
        disabled={!stars}
        loading={saving.isPending}
        onPress={() => saving.mutate()}
      />
      <Button
        variant="secondary"
        label={translate('ui.coaching.rateSession.skip')}
        onPress={navigation.goBack}
      />
    </ScreenContainer>
  );
}

const TAG_HEIGHT = 40;

const useStyles = themed((colors) =>
  StyleSheet.create({
    stars: { flexDirection: 'row', justifyContent: 'center', gap: spacing.xs },
    star: { alignItems: 'center', justifyContent: 'center', minWidth: touch.min, minHeight: touch.min },
    summary: {
      ...typography.bodySmall,
      fontFamily: fonts.bodySemi,
      color: colors.textPrimary,
      textAlign: 'center',
    },
    hint: { color: colors.textSecondary },
    tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
    tag: {
      minHeight: TAG_HEIGHT,
      borderWidth: 1,
      borderColor: colors.border,
      backgroundColor: colors.surface,
    },
    chosenTag: { borderColor: colors.accent, backgroundColor: colors.accentSoft },
    tagContent: { justifyContent: 'center', paddingHorizontal: spacing.md, paddingVertical: spacing.xs },
    tagText: { ...typography.bodySmall, color: colors.textPrimary },
    chosenTagText: { color: colors.onPrimaryContainer },
  }),
);
