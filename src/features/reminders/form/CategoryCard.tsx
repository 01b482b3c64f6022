import type { ReminderCategory } from '../../../api/reminders/reminders';
import { useTranslate } from '../../../i18n/useTranslate';
import { ChipRow } from './ChipRow';
import { FormCard } from './FormCard';
import type { ReminderDraft } from './reminderDraft';

const CATEGORIES = {
  workout: 'ui.more.reminderForm.categoryWorkout',
  meal: 'ui.more.reminderForm.categoryMeal',
  water: 'ui.more.reminderForm.categoryWater',
  measurement: 'ui.more.reminderForm.categoryMeasurement',
  general: 'ui.more.reminderForm.categoryGeneral',
} as const satisfies Record<ReminderCategory, string>;

const MEALS = [
  { name: 'ui.more.reminderForm.presetBreakfast', hour: 8, minute: 0 },
  { name: 'ui.more.reminderForm.presetLunch', hour: 12, minute: 30 },
  { name: 'ui.more.reminderForm.presetDinner', hour: 18, minute: 30 },
] as const;

export type ChangeDraft = (changes: Partial<ReminderDraft>) => void;
type CardProps = {
  draft: ReminderDraft;
  change: ChangeDraft;
  /** For a new reminder: medicines have a form of their own. */
  onMedicine?: () => void;
};

export function CategoryCard({ draft, change, onMedicine }: CardProps) {
  const translate = useTranslate();
  const { category, label, hour, minute } = draft;
  const categories = (Object.keys(CATEGORIES) as ReminderCategory[]).map((each) => ({
    label: translate(CATEGORIES[each]),
    selected: each === category,
    onPress: () => change({ category: each }),
  }));
  const medicine = onMedicine && {
    label: translate('ui.more.reminders.medicine'),
    onPress: onMedicine,
  };
  return (
    <FormCard title={translate('ui.more.reminderForm.category')}>
      <ChipRow choices={medicine ? [...categories, medicine] : categories} />
      {category === 'meal' && (
        <ChipRow
          choices={MEALS.map((meal) => ({
            label: translate(meal.name),
            selected: meal.hour === hour && meal.minute === minute,
            onPress: () =>
              change({
                hour: meal.hour,
                minute: meal.minute,
                label: label.trim() ? label : translate(meal.name),
              }),
          }))}
        />
      )}
    </FormCard>
  );
}
