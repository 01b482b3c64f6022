/** The two looks between which a shape breathes, and the time from one to the other. */
export const PULSES = {
  placeholder: { opacity: [0.45, 1], scale: [1, 1], halfMs: 800 },
  glow: { opacity: [0.08, 0.22], scale: [0.9, 1.25], halfMs: 3000 },
} as const;

export type Pulse = keyof typeof PULSES;
