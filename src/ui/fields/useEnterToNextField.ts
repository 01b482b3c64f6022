import { useRef } from 'react';
import type { TextInput } from 'react-native';

/**
 * Enter leads through the fields of a form in this order, with the keyboard up, and passes over those that aren't
 * there. At the last one the keyboard goes, and `onLast` does what the form is for.
 */
export const useEnterToNextField = <Name extends string>(names: readonly Name[], onLast?: () => void) => {
  const fields = useRef(new Map<Name, TextInput>()).current;
  return (name: Name) => {
    const following = names.slice(names.indexOf(name) + 1);
    const keepsPlace = (field: TextInput | null) => {
      if (field) fields.set(name, field);
      else fields.delete(name);
    };
    if (following.length === 0)
      return { ref: keepsPlace, returnKeyType: 'done', onSubmitEditing: onLast } as const;
    return {
      ref: keepsPlace,
      returnKeyType: 'next',
      submitBehavior: 'submit',
      onSubmitEditing: () => {
        const next = following.find((other) => fields.has(other));
        if (next) fields.get(next)?.focus();
      },
    } as const;
  };
};
