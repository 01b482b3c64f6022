/** "Biceps L" is measured like "Biceps R". */
export const withoutSide = (label: string) => label.replace(/ [LR]$/, '');
