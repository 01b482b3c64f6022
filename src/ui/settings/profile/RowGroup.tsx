import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { radius } from '../../theme';
import { DividedCard } from '../DividedCard';

export function RowGroup({ children }: { children: ReactNode }) {
  return <DividedCard style={styles.card}>{children}</DividedCard>;
}

const styles = StyleSheet.create({ card: { borderRadius: radius.card } });
