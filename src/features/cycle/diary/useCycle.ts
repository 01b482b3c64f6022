import { useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { onboardingProfileQuery } from '../../../api/account/onboarding';
import { useAuth } from '../../../auth/AuthProvider';
import { useLocalDate } from '../../../ui/time/useLocalDate';
import type { CycleSessionState } from './createCycleSession';
import { type CycleDoc, emptyDoc, isCycleEligible } from './cycleDoc';
import {
  deleteCycleData,
  getCycleState,
  loadCycle,
  putAwayCycle,
  subscribeCycle,
  updateCycle,
} from './cycleSession';
import { type CycleSummary, summarize } from './cycleSummary';

export type UseCycleResult = {
  memberId: string | null;
  status: CycleSessionState['status'];
  /** An empty one where the phone holds none. */
  doc: CycleDoc;
  summary: CycleSummary;
  today: string;
  /** The last that can be logged. On a flight west the phone's date goes back, and what was today is saved all the same. */
  lastDay: string;
  eligible: boolean;
  /** The member's answers are known and speak against a diary. */
  refused: boolean;
  /** Whether other screens may show anything of it. */
  visible: boolean;
  setUp: boolean;
  /** Gives whether the change was saved. */
  update: (change: (doc: CycleDoc) => CycleDoc) => Promise<boolean>;
  deleteAll: () => Promise<boolean>;
  reload: () => void;
};

/** The one way in which screens read and change the diary. */
export const useCycle = (): UseCycleResult => {
  const memberId = useAuth().user?.id ?? null;
  const session = useSyncExternalStore(subscribeCycle, getCycleState);
  const profile = useQuery({
    ...onboardingProfileQuery(),
    enabled: memberId !== null,
  }).data;
  const today = useLocalDate();
  const [lastDay, setLastDay] = useState(today);
  if (today > lastDay) setLastDay(today);
  useEffect(() => {
    if (memberId) void loadCycle(memberId);
  }, [memberId]);

  const isMine = memberId !== null && session.memberId === memberId;
  const stored = isMine ? session.doc : null;
  const doc = useMemo(() => stored ?? emptyDoc(memberId ?? ''), [stored, memberId]);
  const summary = useMemo(() => summarize(doc, today), [doc, today]);

  const status = isMine ? session.status : 'idle';
  // As saved: the first questions stay open until the phone has the answers.
  const setUp = isMine && session.saved?.setup.done === true;
  const isKnown = profile !== undefined;
  const eligible = isKnown ? isCycleEligible(profile?.gender) : setUp;
  const refused = isKnown && !eligible;
  useEffect(() => {
    if (memberId && isKnown) putAwayCycle(memberId, refused);
  }, [memberId, isKnown, refused]);
  return {
    memberId,
    status,
    doc,
    summary,
    today,
    lastDay,
    eligible,
    refused,
    visible: eligible && (status === 'ready' || status === 'unreadable') && !doc.prefs.hidden,
    setUp,
    update: async (change) => memberId !== null && updateCycle(memberId, change),
    deleteAll: async () => memberId !== null && deleteCycleData(memberId),
    reload: () => {
      if (memberId) void loadCycle(memberId, true);
    },
  };
};
