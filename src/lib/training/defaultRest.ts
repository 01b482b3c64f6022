/** Between two sets, where neither a plan nor the member says how long. */
export const DEFAULT_REST_SECONDS = 60;
