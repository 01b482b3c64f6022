/** In characters. The sentences that name it stand in the catalogues. */
export const SHORTEST_PASSWORD = 8;
