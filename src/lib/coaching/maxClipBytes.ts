/** Of a clip that is sent for a form review. */
export const MAX_CLIP_BYTES = 6 * 1_048_576;
