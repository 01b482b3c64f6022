/** How a professional is called in texts: by the first word of their name. */
export const firstName = (fullName: string) => fullName.trim().split(/\s+/)[0] || fullName;
