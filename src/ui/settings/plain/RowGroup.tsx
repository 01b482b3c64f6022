import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { radius } from '../../theme/theme';
import { DividedCard } from '../DividedCard';

/**
 * The rows of this folder serve the settings hub and what is the member's own: profile, units, appearance, devices,
 * gym, goals, food and purchases.
 */
export function RowGroup({ children }: { children: ReactNode }) {
  return <DividedCard style={styles.card}>{children}</DividedCard>;
}

const styles = StyleSheet.create({ card: { borderRadius: radius.card } });
