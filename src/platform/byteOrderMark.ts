/** Without it at the start of a file, spreadsheets take Indian scripts for something else. */
export const BYTE_ORDER_MARK = '\uFEFF';
