import { StackActions } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { shouldShowError } from '../../../../api/cache/shouldShowError';
import { type ProfessionalProfile, professionalQuery } from '../../../../api/coaching/professionals';
import { useTranslate } from '../../../../i18n/useTranslate';
import { PREFERRED_DAYS_AHEAD, upcomingDays } from '../../../../lib/coaching/bookingDays';
import { firstName } from '../../../../lib/firstName';
import { MAX_TEXT_LENGTH } from '../../../../lib/maxTextLength';
import { replacePage } from '../../../../navigation/closePage';
import type { MoreRoutes } from '../../../../navigation/tabRoutes';
import { useKeepScreenOpen } from '../../../../navigation/useKeepScreenOpen';
import { Button } from '../../../../ui/buttons/Button';
import { Pill } from '../../../../ui/cards/Pill';
import { TextField } from '../../../../ui/fields/TextField';
import { ScreenContainer } from '../../../../ui/screen/ScreenContainer';
import { WaitingState } from '../../../../ui/screen/WaitingState';
import { Heading } from '../../../../ui/text/Heading';
import { spacing } from '../../../../ui/theme/theme';
import { useLocalDate } from '../../../../ui/time/useLocalDate';
import { BodyText } from '../../page/BodyText';
import { NoRequest } from '../../page/NoRequest';
import { ProfessionalRow } from '../../page/ProfessionalRow';
import { roleLine } from '../../page/roleLine';
import { takesNoRequest } from '../../page/takesNoRequest';
import { DayStrip, DayTile } from '../../times/DayStrip';
import { HowItWorks } from './HowItWorks';
import { OfferingTiles } from './OfferingTiles';
import { costLine, servicesToAsk } from './requestForm';
import { useSendRequest } from './useSendRequest';

type Props = NativeStackScreenProps<MoreRoutes, 'RequestCoach'>;

export function RequestCoachScreen({ navigation, route }: Props) {
  const translate = useTranslate();
  const profile = useQuery(professionalQuery(route.params.professionalId));
  return (
    <ScreenContainer title={translate('coaching.request.title')} onBack={navigation.goBack}>
      {/* Once it is there, a failure to ask anew costs nobody what they have written. */}
      {!profile.data && <WaitingState failed={shouldShowError(profile)} onRetry={profile.refetch} />}
      {profile.data &&
        (takesNoRequest(profile.data) ? (
          <NoRequest {...profile.data} />
        ) : (
          <RequestForm profile={profile.data} navigation={navigation} route={route} />
        ))}
    </ScreenContainer>
  );
}

type RequestFormProps = Props & { profile: ProfessionalProfile };

function RequestForm({ profile, navigation, route }: RequestFormProps) {
  const translate = useTranslate();
  const today = useLocalDate();
  const days = useMemo(() => upcomingDays(PREFERRED_DAYS_AHEAD, `${today}T12:00:00`), [today]);
  const [offeringId, setOfferingId] = useState<string | null>(null);
  const [wish, setWish] = useState<string | null>(null);
  const [note, setNote] = useState('');
  useKeepScreenOpen(note !== '');

  const { id: professionalId, offerings, level } = profile;
  const name = firstName(profile.fullName);
  const tags = [...profile.specializationTags, ...(level ? [level.name] : [])];
  const offering = offerings.length === 1 ? offerings[0] : offerings.find(({ id }) => id === offeringId);
  const services = servicesToAsk(offering, profile);
  // A day that was over at midnight is no longer on offer.
  const preferredDate = days.find(({ key }) => key === wish)?.key ?? null;

  const { mutate: send, isPending } = useSendRequest(name, () => {
    replacePage({ navigation, route }, StackActions.replace('ProfessionalRelationship'));
  });
  return (
    <>
      <ProfessionalRow name={profile.fullName} role={translate(roleLine(profile.verifiedServices))} />
      {tags.length > 0 && (
        <View style={styles.tags}>
          {tags.map((tag) => (
            <Pill key={tag} tone="accent" label={tag} />
          ))}
        </View>
      )}
      <BodyText text={translate('coaching.request.subtitle', { name })} />
      <Heading>{translate('coaching.request.chooseDay')}</Heading>
      <DayStrip
        days={days}
        chosen={preferredDate}
        onChoose={setWish}
        label={translate('coaching.request.chooseDay')}
        today={{ name: translate('coaching.request.today') }}
      >
        <DayTile
          top={translate('ui.coaching.requestCoach.anyTop')}
          bottom={translate('ui.coaching.requestCoach.anyBottom')}
          spoken={translate('coaching.request.anyDay')}
          selected={preferredDate === null}
          onPress={() => setWish(null)}
        />
      </DayStrip>
      <Heading>{translate('coaching.request.chooseService')}</Heading>
      <OfferingTiles offerings={offerings} chosen={offering} onChoose={setOfferingId} />
      <BodyText
        text={`${translate('ui.coaching.requestCoach.feesSetBy', { name })} ${costLine(offering, translate)}`}
      />
      <TextField
        multiline
        numberOfLines={3}
        label={translate('coaching.request.noteLabel')}
        placeholder={translate('coaching.request.notePlaceholder')}
        helper={translate('coaching.request.noteHint', {
          count: note.length,
          max: MAX_TEXT_LENGTH.requestNote,
        })}
        maxLength={MAX_TEXT_LENGTH.requestNote}
        value={note}
        onChangeText={(text) => setNote(text.slice(0, MAX_TEXT_LENGTH.requestNote))}
      />
      <Button
        label={translate('coaching.request.send')}
        loading={isPending}
        disabled={!services.length}
        onPress={() => {
          if (!offering) return;
          send({
            services,
            professionalId,
            offeringId: offering.id,
            ...(preferredDate && { preferredDate }),
            ...(note.trim() && { note: note.trim() }),
          });
        }}
      />
      <HowItWorks name={name} onOpenPrivacy={() => navigation.navigate('PrivacySettings')} />
    </>
  );
}

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
