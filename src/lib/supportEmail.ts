import { appConfig } from '../platform/appConfig';

/** Undefined when this build names no address. */
export const SUPPORT_EMAIL = appConfig.supportEmail || undefined;
