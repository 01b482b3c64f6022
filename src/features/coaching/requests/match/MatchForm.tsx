import { useMutation, useQueryClient } from '@tanstack/react-query';
import type { Dispatch, SetStateAction } from 'react';
import { StyleSheet, View } from 'react-native';
import { createGuidanceRequest, guidanceRequestsQuery } from '../../../../api/coaching/guidance';
import type { ServiceType } from '../../../../api/coaching/professionals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { MAX_TEXT_LENGTH } from '../../../../lib/maxTextLength';
import { Button } from '../../../../ui/buttons/Button';
import { Card } from '../../../../ui/cards/Card';
import { showFailure } from '../../../../ui/dialogs/showFailure';
import { Chip } from '../../../../ui/fields/Chip';
import { TextField } from '../../../../ui/fields/TextField';
import { Heading } from '../../../../ui/text/Heading';
import { Text } from '../../../../ui/text/Text';
import { spacing, themed, typography } from '../../../../ui/theme/theme';
import { CoachSharingNote } from '../../page/CoachSharingNote';

const SERVICES = [
  ['fitness', 'ui.coaching.requestGuidance.fitness'],
  ['nutrition', 'ui.coaching.requestGuidance.nutrition'],
] as const;
const COACHES = [
  ['any', 'guidance.coachGender.any'],
  ['female', 'guidance.coachGender.female'],
  ['male', 'guidance.coachGender.male'],
] as const;
type Coach = (typeof COACHES)[number][0];

type MatchWishes = { serviceType: ServiceType; coach: Coach; note: string };
export const NO_WISHES: MatchWishes = { serviceType: 'fitness', coach: 'any', note: '' };

type MatchFormProps = {
  wishes: MatchWishes;
  setWishes: Dispatch<SetStateAction<MatchWishes>>;
  onOpenPrivacy: () => void;
};

/** Asks to be matched, for members who don't choose a professional themselves. */
export function MatchForm({ wishes, setWishes, onOpenPrivacy }: MatchFormProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const cache = useQueryClient();
  const { serviceType, coach, note } = wishes;
  const change = (changes: Partial<MatchWishes>) => setWishes((before) => ({ ...before, ...changes }));

  const { mutate: send, isPending } = useMutation({
    mutationFn: createGuidanceRequest,
    onSuccess: () => change({ note: '' }),
    onError: (failure) =>
      showFailure(failure, translate('guidance.sendFailed'), translate('common.checkConnection')),
    // Also after a failure: the request may have arrived and only the answer been lost.
    onSettled: () => void cache.invalidateQueries({ queryKey: guidanceRequestsQuery().queryKey }),
  });

  return (
    <Card style={styles.card}>
      <Heading>{translate('guidance.whatHelp')}</Heading>
      <View style={styles.chips}>
        {SERVICES.map(([value, label]) => (
          <Chip
            key={value}
            label={translate(label)}
            selected={value === serviceType}
            onPress={() => change({ serviceType: value })}
          />
        ))}
      </View>
      <Text style={styles.caption}>{translate('guidance.coachGender.label')}</Text>
      <View style={styles.chips}>
        {COACHES.map(([value, label]) => (
          <Chip
            key={value}
            label={translate(label)}
            selected={value === coach}
            onPress={() => change({ coach: value })}
          />
        ))}
      </View>
      <TextField
        multiline
        numberOfLines={3}
        label={translate('guidance.noteLabel')}
        placeholder={translate('guidance.notePlaceholder')}
        maxLength={MAX_TEXT_LENGTH.matchNote}
        value={note}
        onChangeText={(text) => change({ note: text })}
      />
      <Button
        label={translate('guidance.send')}
        loading={isPending}
        onPress={() => {
          const userNote = note.trim();
          send({
            serviceType,
            ...(userNote && { userNote }),
            ...(coach !== 'any' && { coachGender: coach }),
          });
        }}
      />
      <Text style={styles.caption}>{translate('guidance.onlyPayOnAccept')}</Text>
      <CoachSharingNote onOpenPrivacy={onOpenPrivacy} />
    </Card>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    card: { gap: spacing.md },
    caption: { ...typography.meta, color: colors.textSecondary },
    chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
  }),
);
