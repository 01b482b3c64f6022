import { type DialogOptions, showDialog } from '../../platform/dialogs';

/** Tells the member something that only needs to be read. "OK" is understood in every language of the app. */
export const showNotice = (title: string, message?: string, options?: DialogOptions) =>
  showDialog(title, message, [{ label: 'OK', style: 'default' }], options);
