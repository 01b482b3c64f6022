const MOST_MEMBERS = 100;

/**
 * Keeps what was worked out for a member until they change something, which every request but a GET may do. For answers that
 * cost much and rest on nothing but their own records.
 */
export const createMemberCache = () => {
  const changes = new Map<string, number>();
  return {
    noteChange: (memberId: string) => changes.set(memberId, (changes.get(memberId) ?? 0) + 1),

    /** `day` is what else it depends on. */
    keepUntilChange: <Value>() => {
      const kept = new Map<string, { state: string; value: Value }>();
      return async (memberId: string, day: string, workOut: () => Promise<Value>) => {
        const state = `${day} ${changes.get(memberId)}`;
        const found = kept.get(memberId);
        if (found?.state === state) return found.value;
        const value = await workOut();
        kept.delete(memberId);
        kept.set(memberId, { state, value });
        const [longestAgo] = kept.keys();
        if (kept.size > MOST_MEMBERS) kept.delete(longestAgo!);
        return value;
      };
    },
  };
};
