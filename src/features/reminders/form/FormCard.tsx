import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '../../../ui/cards/Card';
import { FormHeading, type FormHeadingProps } from './FormHeading';

export function FormCard({ children, ...heading }: FormHeadingProps & { children: ReactNode }) {
  return (
    <Card style={styles.card}>
      <FormHeading {...heading} />
      {children}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
