import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { radius } from '../../theme/theme';
import { DividedCard } from '../DividedCard';

type GroupCardProps = { children: ReactNode; style?: StyleProp<ViewStyle> };

/** The rows of this folder serve privacy and help: security, sharing, notifications, the cycle diary and support. */
export function GroupCard({ children, style }: GroupCardProps) {
  return <DividedCard style={[styles.card, style]}>{children}</DividedCard>;
}

const styles = StyleSheet.create({ card: { borderRadius: radius.md } });
