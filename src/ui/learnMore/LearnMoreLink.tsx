import { useState } from 'react';
import { useTranslate } from '../../i18n/useTranslate';
import { TextLink } from '../buttons/TextLink';
import { LearnMoreSheet } from './LearnMoreSheet';
import { LEARN_MORE, type LearnMoreTopic } from './learnMore';

type LearnMoreLinkProps = { topic: LearnMoreTopic; label?: string };

/** Stands beside what it explains. */
export function LearnMoreLink({ topic, label }: LearnMoreLinkProps) {
  const translate = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  const text = label ?? translate('ui.components.learnMoreSheet.learnMore');
  return (
    <>
      <TextLink
        label={text}
        spokenLabel={`${text}: ${LEARN_MORE[topic](translate).title}`}
        onPress={() => setIsOpen(true)}
      />
      <LearnMoreSheet topic={isOpen ? topic : null} onClose={() => setIsOpen(false)} />
    </>
  );
}
