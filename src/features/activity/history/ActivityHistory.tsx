import { memo } from 'react';
import type { ActivityKind } from '../../../api/activities';
import { ActivitySummaryCards } from './ActivitySummaryCards';
import { RecentActivities } from './RecentActivities';

/** What lies behind the member. Nothing of a recording above it draws this anew. */
export const ActivityHistory = memo(function ActivityHistory({ kind }: { kind: ActivityKind }) {
  return (
    <>
      <ActivitySummaryCards kind={kind} />
      <RecentActivities kind={kind} />
    </>
  );
});
