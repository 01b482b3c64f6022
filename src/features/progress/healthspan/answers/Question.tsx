import { StyleSheet, View } from 'react-native';
import { useTranslate } from '../../../../i18n/useTranslate';
import { AnswerGroup } from '../../../../ui/fields/AnswerGroup';
import { SelectCard } from '../../../../ui/fields/SelectCard';
import type { AnswersForm } from './answersForm';
import { type Option, QUESTIONS } from './questions';

type QuestionProps<Name extends keyof AnswersForm> = {
  name: Name;
  answer: AnswersForm[Name];
  onAnswer: (answer: AnswersForm) => void;
  /** For short answers. */
  sideBySide?: boolean;
};

export function Question<Name extends keyof AnswersForm>({
  name,
  answer,
  onAnswer,
  sideBySide = false,
}: QuestionProps<Name>) {
  const translate = useTranslate();
  const { title, options } = QUESTIONS[name];
  return (
    <AnswerGroup single title={translate(title)} chips={sideBySide}>
      {options.map((option: Option<NonNullable<AnswersForm[keyof AnswersForm]>>) => (
        <View key={option.title} style={sideBySide && styles.beside}>
          <SelectCard
            title={translate(option.title)}
            subtitle={option.subtitle && translate(option.subtitle)}
            selected={option.value === answer}
            onPress={() => onAnswer({ [name]: option.value })}
          />
        </View>
      ))}
    </AnswerGroup>
  );
}

const styles = StyleSheet.create({ beside: { flexGrow: 1, flexBasis: 120 } });
