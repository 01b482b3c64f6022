/** The two that the published models know. */
export type Sex = 'male' | 'female';
