/** How a professional is called in texts: what stands before the first space. */
export const firstName = (fullName: string) => fullName.split(' ')[0] || fullName;
