import { StyleSheet } from 'react-native';
import { LabelSurface } from '../../../ui/buttons/LabelSurface';
import { HorizontalScroll } from '../../../ui/screen/HorizontalScroll';
import { fonts, radius, themed, touch } from '../../../ui/theme/theme';

type PromptRowProps = {
  prompts: readonly { label: string; text: string }[];
  disabled: boolean;
  onChoose: (text: string) => void;
};

/** Questions that need no typing. */
export function PromptRow({ prompts, disabled, onChoose }: PromptRowProps) {
  const styles = useStyles();
  return (
    <HorizontalScroll>
      {prompts.map(({ label, text }) => (
        <LabelSurface
          key={label}
          label={label}
          disabled={disabled}
          onPress={() => onChoose(text)}
          hitSlop={{ top: (touch.min - HEIGHT) / 2, bottom: (touch.min - HEIGHT) / 2 }}
          radius={radius.pill}
          ringOffset={-4}
          pressedOpacity={0.85}
          style={[styles.chip, disabled && styles.disabled]}
          labelStyle={styles.label}
        />
      ))}
    </HorizontalScroll>
  );
}

const HEIGHT = 40;

const useStyles = themed((colors) =>
  StyleSheet.create({
    chip: {
      minHeight: HEIGHT,
      borderWidth: 1,
      borderColor: colors.aiBorder,
      backgroundColor: colors.aiSurface,
    },
    disabled: { opacity: 0.5 },
    label: { fontFamily: fonts.bodyMedium, fontSize: 14, color: colors.aiText },
  }),
);
