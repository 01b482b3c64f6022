import { StyleSheet } from 'react-native';
import { Card } from '../../../../ui/cards/Card';
import { CardHeader } from '../../../../ui/cards/CardHeader';
import { Grid } from '../../../../ui/layout/Grid';
import { Fact } from '../../cards/Facts';

type FactsCardProps = { title: string; facts: { label: string; value: string }[] };

export function FactsCard({ title, facts }: FactsCardProps) {
  return (
    <Card style={styles.card}>
      <CardHeader title={title} />
      <Grid minItemWidth={118}>
        {facts.map((fact) => (
          <Fact key={fact.label} wide valueFirst {...fact} />
        ))}
      </Grid>
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
