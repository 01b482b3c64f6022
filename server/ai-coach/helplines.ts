import { type Fact, fact } from './say';

export const EMERGENCY = fact('helpline', 'Emergency number in India', '112');
/** Where it can't wait: until the member says that all is well, nothing else is answered. */
export const CALL_NOW: Fact = { ...EMERGENCY, kind: 'call_now' };
export const LISTENING = fact('helpline', 'Mental health helpline, free', '14416');

/** Of an answer that names somebody to call. */
export const namesHelp = (facts: readonly Fact[]) =>
  facts.some(({ kind }) => kind === EMERGENCY.kind || kind === CALL_NOW.kind);

export const callsForHelp = (facts: readonly Fact[]) => facts.some(({ kind }) => kind === CALL_NOW.kind);
