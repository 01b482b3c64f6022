/** The same in light and in dark: people look for it. */
export const HEART_RED = '#e5484d';
