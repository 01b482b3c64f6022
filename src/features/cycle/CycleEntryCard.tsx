import { useTranslate } from '../../i18n/useTranslate';
import { ListRow } from '../../ui/cards/ListRow';
import { useTheme } from '../../ui/theme/theme';
import { headline } from './diary/cycleTexts';
import { useCycle } from './diary/useCycle';

/** The diary's row among the pages of recovery. */
export function CycleEntryCard({ onOpen }: { onOpen: () => void }) {
  const { colors } = useTheme();
  const translate = useTranslate();
  const { visible, setUp, summary } = useCycle();
  if (!visible) return null;

  const { title, body } = headline(summary, translate);
  const { dayOfCycle, running } = summary;
  const isPrivate = translate('ui.cycle.entry.empty');
  let row = { title: translate('ui.cycle.title'), subtitle: setUp ? (body ?? isPrivate) : isPrivate };
  if (setUp && dayOfCycle !== null) {
    row = running
      ? { title, subtitle: body ?? isPrivate }
      : { title: translate('ui.cycle.entry.day', { day: dayOfCycle }), subtitle: title };
  }
  return (
    <ListRow
      {...row}
      icon="droplet"
      tint={colors.onTertiaryContainer}
      tintSoft={colors.tertiaryContainer}
      onPress={onOpen}
    />
  );
}
