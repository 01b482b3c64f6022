import { useQuery } from '@tanstack/react-query';
import { healthspanQuery } from '../../../api/progress/healthspan';
import { useTranslate } from '../../../i18n/useTranslate';
import { useTheme } from '../../../ui/theme/theme';
import { fitnessAgeText } from '../healthspan/fitnessAgeText';
import { useProgressNavigation } from '../progressNavigation';
import { OpeningCard, OpeningTile } from './OpeningCard';

/** How old fitness and heart look, and the way to what that rests on. */
export function HealthspanCard() {
  const { colors } = useTheme();
  const translate = useTranslate();
  const { navigate } = useProgressNavigation();
  const { data } = useQuery(healthspanQuery());
  const [fitnessAge, heartAge] = [data && fitnessAgeText(data.fitness), data?.heart.heartAge];
  const ages = [
    fitnessAge != null && translate('ui.more.progressOverview.fitnessAge', { age: fitnessAge }),
    heartAge != null && translate('ui.more.progressOverview.heartAge', { age: heartAge }),
  ].filter(Boolean);
  return (
    <OpeningCard
      spokenLabel={translate('ui.more.progressOverview.healthspanA11y')}
      start={<OpeningTile icon="heart-pulse" color={colors.aiAccent} background={colors.aiAccentSoft} />}
      title={ages.length ? ages.join(' · ') : translate('ui.more.progressOverview.fitnessAndHeartAge')}
      subtitle={
        data?.age == null
          ? translate('ui.more.progressOverview.estimatesFromResearch')
          : translate('ui.more.progressOverview.yourAgeEstimates', { age: data.age })
      }
      onPress={() => navigate('Healthspan')}
    />
  );
}
