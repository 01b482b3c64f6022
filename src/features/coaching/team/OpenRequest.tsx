import { StyleSheet, View } from 'react-native';
import type { CoachingRelationship } from '../../../api/coaching/relationships';
import { spacing } from '../../../ui/theme/theme';
import { ProfessionalHeader } from './ProfessionalHeader';
import { RequestState } from './RequestState';

/** A request that something can be done about. */
export function OpenRequest(relationship: CoachingRelationship) {
  return (
    <View style={styles.block}>
      <ProfessionalHeader {...relationship} />
      <RequestState {...relationship} />
    </View>
  );
}

const styles = StyleSheet.create({ block: { gap: spacing.sm + spacing.xs } });
