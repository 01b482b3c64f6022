import type { CoachingRelationship, CoachingRelationshipStatus } from '../../../api/coaching/relationships';
import { groupRelationships, opensScreen, statusNote, statusPresentation } from './relationshipGroups';

test('every relationship stands in one place, and leads on where something can be done', () => {
  const places: Record<CoachingRelationshipStatus, [group: string, opens: boolean]> = {
    requested: ['open', true],
    accepted: ['open', true],
    awaiting_payment: ['open', true],
    activating: ['open', false],
    active: ['active', false],
    offered: ['open', false],
    changing: ['open', false],
    activation_failed: ['open', true],
    declined: ['earlier', true],
    expired: ['earlier', true],
    completed: ['earlier', false],
    ended: ['earlier', false],
  };
  for (const [status, expected] of Object.entries(places)) {
    const relationship = { status, stuck: false } as CoachingRelationship;
    const groups = Object.entries(groupRelationships([relationship])).filter(([, group]) => group.length);
    expect([status, ...groups.map(([name]) => name), opensScreen(relationship)]).toEqual([
      status,
      ...expected,
    ]);
    expect(opensScreen({ ...relationship, stuck: true })).toBe(true);
  }
});

test('ended coaching reads like completed coaching, and what is stuck says so whatever its status', () => {
  const ended = { status: 'ended', stuck: false } as const;
  const completed = { status: 'completed', stuck: false } as const;
  expect(statusPresentation(ended)).toBe(statusPresentation(completed));
  expect(statusNote(ended)).toBe(statusNote(completed));
  expect(statusPresentation({ ...completed, stuck: true }).textKey).toBe('coaching.relationship.stuckStatus');
});
