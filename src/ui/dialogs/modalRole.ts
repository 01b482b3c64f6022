/** Only a browser has roles to put right. */
export const modalRole = undefined;
