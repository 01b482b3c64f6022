import { useMutation } from '@tanstack/react-query';
import { useState } from 'react';
import { extractErrorCode } from '../../../api/http/errors';
import { estimateIngredient, type FoodEstimateItem } from '../../../api/nutrition/foodEstimates';
import { useTranslate } from '../../../i18n/useTranslate';
import { Button } from '../../../ui/buttons/Button';
import { BottomSheet } from '../../../ui/dialogs/BottomSheet';
import { useLastNonNull } from '../../../ui/dialogs/useLastNonNull';
import { TextField } from '../../../ui/fields/TextField';
import { Text } from '../../../ui/text/Text';
import { spacing, themed, typography } from '../../../ui/theme/theme';
import { renameDescription } from '../nutrients/nutrientMaths';
import { weighedPortion } from './PortionRow';

type RenameFoodSheetProps = {
  /** The sheet is open as long as there is one. */
  item: FoodEstimateItem | null;
  onClose: () => void;
  /** With a fresh estimate where the member asked for one. */
  onRename: (name: string, estimated?: FoodEstimateItem) => void;
};

/** Gives a food its right name, with new figures or the ones it had. */
export function RenameFoodSheet({ item, onClose, onRename }: RenameFoodSheetProps) {
  const translate = useTranslate();
  const shown = useLastNonNull(item);
  const [isUpdating, setIsUpdating] = useState(false);
  return (
    <BottomSheet
      visible={item !== null}
      title={translate('ui.components.renameFoodSheet.title')}
      closeIcon
      onClose={() => {
        if (!isUpdating) onClose();
      }}
      gap={spacing.md}
    >
      {shown && <RenameForm item={shown} onRename={onRename} onUpdating={setIsUpdating} />}
    </BottomSheet>
  );
}

type RenameFormProps = {
  item: FoodEstimateItem;
  onRename: RenameFoodSheetProps['onRename'];
  onUpdating: (isUpdating: boolean) => void;
};

function RenameForm({ item, onRename, onUpdating }: RenameFormProps) {
  const noteStyle = useNoteStyle();
  const translate = useTranslate();
  const [name, setName] = useState(item.name);
  const { mutate, reset, error, isPending } = useMutation({ mutationFn: estimateIngredient });
  const newName = name.trim();
  const isNew = newName !== '' && newName !== item.name.trim();

  const update = () => {
    if (!isNew || isPending) return;
    onUpdating(true);
    mutate(
      { description: renameDescription(newName, item) },
      { onSuccess: (estimated) => onRename(newName, estimated), onSettled: () => onUpdating(false) },
    );
  };
  const change = (text: string) => {
    setName(text);
    // An estimate of the former name is no answer any more.
    reset();
    onUpdating(false);
  };
  return (
    <>
      <TextField
        label={translate('ui.components.renameFoodSheet.nameLabel')}
        helper={translate('ui.components.renameFoodSheet.nameHelper')}
        error={
          error &&
          translate(
            extractErrorCode(error) === 'ingredient_not_recognised'
              ? 'ui.components.renameFoodSheet.notRecognised'
              : 'ui.components.renameFoodSheet.estimateFailed',
          )
        }
        maxLength={80}
        selectTextOnFocus
        value={name}
        onChangeText={change}
        enterKeyHint="done"
        onSubmitEditing={update}
      />
      <Text style={noteStyle}>
        {translate('ui.components.renameFoodSheet.explain', { portion: weighedPortion(item) })}
      </Text>
      <Button
        label={translate('ui.components.renameFoodSheet.updateButton')}
        loading={isPending}
        disabled={!isNew}
        onPress={update}
      />
      <Button
        variant="text"
        label={translate('ui.components.renameFoodSheet.keepNumbersButton')}
        disabled={!isNew || isPending}
        onPress={() => onRename(newName)}
      />
    </>
  );
}

const useNoteStyle = themed((colors) => ({ ...typography.bodySmall, color: colors.textSecondary }));
