import { useNavigation } from '@react-navigation/native';
import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { createFormSubmission, formSubmissionsQuery } from '../../../api/coaching/formReviews';
import { relationshipStatusQuery } from '../../../api/coaching/relationships';
import { extractErrorMessage } from '../../../api/http/errors';
import type { Exercise } from '../../../api/training/exercises';
import { useTranslate } from '../../../i18n/useTranslate';
import { openInTab } from '../../../navigation/openInTab';
import { type PickedClip, videoClips } from '../../../platform/videoClips';
import { Button } from '../../../ui/buttons/Button';
import { TextLink } from '../../../ui/buttons/TextLink';
import { Card } from '../../../ui/cards/Card';
import { useToast } from '../../../ui/dialogs/ToastProvider';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { radius, spacing, themed, typography } from '../../../ui/theme/theme';
import { mb, reviewerOf } from './formClip';

type ClipReviewProps = {
  clip: PickedClip;
  exercise: Exercise | null;
  consent: boolean;
  onRemove: () => void;
  onSent: () => void;
};

/** The last look before a clip leaves the phone. */
export function ClipReview({ clip, exercise, consent, onRemove, onSent }: ClipReviewProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const toast = useToast();
  const cache = useQueryClient();
  const relationships = useQuery(relationshipStatusQuery());
  const reviewer = relationships.data && reviewerOf(relationships.data.relationships);

  const { mutate: submit, isPending } = useMutation({
    mutationFn: async () => {
      const videoUrl = await videoClips.toDataUrl(clip.uri);
      return createFormSubmission({ ...(exercise && { exerciseId: exercise.id }), videoUrl });
    },
    // Also after a failure: the clip may have arrived and only the answer been lost.
    onSettled: () => cache.invalidateQueries({ queryKey: formSubmissionsQuery().queryKey }),
    onSuccess: () => {
      toast.show(translate('ui.train.formAnalysis.submittedToast'), 'success');
      onSent();
    },
    onError: (failure) =>
      toast.show(extractErrorMessage(failure, translate('ui.train.formAnalysis.submitError')), 'error'),
  });

  const facts = [
    exercise?.name ?? translate('ui.train.formAnalysis.noExerciseSelected'),
    clip.durationMs ? `${Math.round(clip.durationMs / 1000)}s` : null,
    clip.sizeBytes ? mb(clip.sizeBytes) : null,
  ];
  return (
    <Card style={styles.card}>
      <Heading>{translate('ui.train.formAnalysis.reviewClip')}</Heading>
      <Text style={styles.text}>{facts.filter((fact) => fact !== null).join(' · ')}</Text>
      {reviewer === 'none' || reviewer === 'pending' ? (
        <NoCoach pending={reviewer === 'pending'} />
      ) : (
        <Button
          label={translate('ui.train.formAnalysis.submit')}
          loading={isPending}
          disabled={!consent || relationships.isPending}
          onPress={submit}
        />
      )}
      <Button
        variant="secondary"
        label={translate('ui.train.formAnalysis.removeClip')}
        disabled={isPending}
        onPress={onRemove}
      />
    </Card>
  );
}

function NoCoach({ pending }: { pending: boolean }) {
  const styles = useStyles();
  const translate = useTranslate();
  const { dispatch } = useNavigation();
  return (
    <View style={styles.noCoach}>
      <Text style={styles.title}>{translate('formReview.noCoach.title')}</Text>
      <Text style={styles.text}>
        {translate(pending ? 'formReview.noCoach.pendingBody' : 'formReview.noCoach.body')}
      </Text>
      <View style={styles.link}>
        {pending ? (
          <TextLink
            label={translate('formReview.noCoach.viewRequest')}
            onPress={() => dispatch(openInTab('More', 'ProfessionalRelationship'))}
          />
        ) : (
          <TextLink
            label={translate('formReview.noCoach.findCoach')}
            onPress={() => dispatch(openInTab('More', 'CoachDiscovery', { serviceType: 'fitness' }))}
          />
        )}
      </View>
    </View>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.sm + spacing.xs },
    title: { ...typography.h3, color: colors.textPrimary },
    text: { ...typography.bodySmall, color: colors.textSecondary },
    noCoach: {
      gap: spacing.xs,
      padding: spacing.md,
      borderRadius: radius.md,
      backgroundColor: colors.surfaceHigh,
    },
    link: { alignSelf: 'flex-start', paddingTop: spacing.sm },
  }),
);
