/** What the usual vessels hold. */
export const PORTION_GUIDE = [
  { labelKey: 'ui.lib.indianPortions.guideKatori', value: '≈ 150 g' },
  { labelKey: 'ui.lib.indianPortions.guideBowl', value: '≈ 250 g' },
  { labelKey: 'ui.lib.indianPortions.guideRoti', value: '≈ 40 g' },
  { labelKey: 'ui.lib.indianPortions.guideCupRice', value: '≈ 150 g' },
  { labelKey: 'ui.lib.indianPortions.guideGlass', value: '250 ml' },
  { labelKey: 'ui.lib.indianPortions.guideTablespoon', value: '15 ml' },
] as const;
