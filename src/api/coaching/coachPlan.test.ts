import { coachNoticeArea, exerciseCoach, isPlanProposalLink, planCoach, planProposal } from './coachPlan';

const nobody = { managed: false, coachName: null };
test.each<[unknown, object]>([
  [
    { managedByCoach: true, coach: { fullName: ' Meera Iyer ' } },
    { managed: true, coachName: 'Meera Iyer' },
  ],
  [
    { managedByCoach: true, coach: { fullName: ' ' } },
    { managed: true, coachName: null },
  ],
  [
    { managedByCoach: true, coach: null },
    { managed: true, coachName: null },
  ],
  [{ managedByCoach: 'true', coach: { fullName: 'Meera Iyer' } }, nobody],
  [{ coach: { fullName: 'Meera Iyer' } }, nobody],
  [null, nobody],
  ['managed', nobody],
])('who manages the plan %j', (plan, coach) => expect(planCoach(plan)).toEqual(coach));

const unmarked = { fromCoach: false, targetWeightKg: null, note: null };
test.each<[unknown, Partial<typeof unmarked> | object]>([
  [{ source: 'added', setByCoach: true, targetWeightKg: 40, coachNote: 'Slow' }, {}],
  [{ coachNote: ' Slow down ' }, { note: 'Slow down' }],
  [{ source: 'coach', targetWeightKg: 0 }, { fromCoach: true }],
  [{ setByCoach: true, targetWeightKg: '40' }, { fromCoach: true }],
  [{ source: 'plan', targetWeightKg: 42.5 }, { targetWeightKg: 42.5 }],
  [{ setByCoach: 'true', targetWeightKg: Number.POSITIVE_INFINITY }, {}],
  [undefined, {}],
])('the marks of the exercise %j', (exercise, marks) =>
  expect(exerciseCoach(exercise)).toEqual({ ...unmarked, ...marks }),
);

test('a proposal counts only when it names the coach and the programme', () => {
  const proposal = {
    id: 'p1',
    coach: { fullName: 'Meera' },
    program: { id: 'g1', name: 'Strength' },
    note: ' ',
  };
  expect(planProposal(proposal)).toEqual({
    id: 'p1',
    coachName: 'Meera',
    programmeId: 'g1',
    programmeName: 'Strength',
    note: null,
    currentProgrammeName: null,
  });
  for (const missing of [{ id: 7 }, { coach: null }, { program: { id: 'g1', name: ' ' } }]) {
    expect(planProposal({ ...proposal, ...missing })).toBeNull();
  }
});

test.each([
  ['Train/plan-proposal?x=1', 'training', true],
  ['TRAIN/PLAN-PROPOSAL', 'training', true],
  ['//workouts/5', 'training', false],
  ['quvera://fuel/meal-plan', 'nutrition', false],
  ['quvera://train/plan-proposal#top', 'training', false],
  ['/train/plan-proposal/7', 'training', false],
  ['https://quvera.example/train/plan-proposal', null, true],
  ['mytrain/plan-proposal', null, false],
  ['progress/weight', null, false],
  [null, null, false],
])('the link %s is about %s', (link, area, isProposal) => {
  expect(coachNoticeArea(link)).toBe(area);
  expect(isPlanProposalLink(link)).toBe(isProposal);
});
