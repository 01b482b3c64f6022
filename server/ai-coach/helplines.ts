import type { Fact } from './say';

export const EMERGENCY: Fact = { kind: 'helpline', label: 'Emergency number in India', value: '112' };
/** Where it can't wait: until the member says that all is well, nothing else is answered. */
export const CALL_NOW: Fact = { ...EMERGENCY, kind: 'call_now' };
export const LISTENING: Fact = { kind: 'helpline', label: 'Mental health helpline, free', value: '14416' };

export const callsForHelp = (facts: readonly Fact[]) => facts.some(({ kind }) => kind === CALL_NOW.kind);
