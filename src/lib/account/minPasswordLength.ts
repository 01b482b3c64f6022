/** In characters. The sentences that name it stand in the catalogues. */
export const MIN_PASSWORD_LENGTH = 8;
