import type { Evidence } from '../../../api/progress/timeline';
import { Pill } from '../../../ui/cards/Pill';
import { evidenceLabel, isMeasured } from './timelineFormat';

export function EvidencePill({ evidence }: { evidence: Evidence }) {
  return <Pill label={evidenceLabel(evidence)} tone={isMeasured(evidence) ? 'success' : 'warning'} />;
}
