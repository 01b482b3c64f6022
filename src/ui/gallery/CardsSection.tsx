import { Card } from '../cards/Card';
import { InfoCard, type InfoCardTone } from '../cards/InfoCard';
import { Text } from '../text/Text';
import { typography } from '../theme/theme';
import { Sample, useSampleText } from './Sample';

const TONES: InfoCardTone[] = ['neutral', 'accent', 'ai', 'danger', 'warning'];

export function CardsSection() {
  const say = useSampleText();
  return (
    <>
      {(['filled', 'outlined', 'elevated'] as const).map((variant) => (
        <Sample key={variant} name={`Card, ${variant}`}>
          <Card variant={variant}>
            <Text style={typography.bodySmall}>
              {say('Four sessions this week, one more than last week.')}
            </Text>
          </Card>
        </Sample>
      ))}
      {TONES.map((tone) => (
        <Sample key={tone} name={`InfoCard, ${tone}`}>
          <InfoCard
            tone={tone}
            title={say('Take it easy today')}
            body={[
              say('You slept less than six hours, and yesterday was a hard session.'),
              say('A walk or twenty minutes of stretching is enough.'),
            ]}
          />
        </Sample>
      ))}
    </>
  );
}
