import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { readinessQuery } from '../../../api/health/recovery';
import { nextWorkoutQuery } from '../../../api/training/plans';
import { useTranslate } from '../../../i18n/useTranslate';
import { TextLink } from '../../../ui/buttons/TextLink';
import { ReasoningSheet } from '../../../ui/dialogs/ReasoningSheet';

/** Opens the reasons behind today's workout. */
export function WhyThisWorkout() {
  const translate = useTranslate();
  const [visible, setVisible] = useState(false);
  const { plan, workout } = useQuery(nextWorkoutQuery()).data ?? {};
  const { data: readiness } = useQuery(readinessQuery());
  const { score, summary, basis } = readiness ?? {};
  const title = translate('ui.train.train.whyTitle');
  return (
    <>
      <TextLink
        label={translate('ui.train.train.whyLink')}
        spokenLabel={title}
        onPress={() => setVisible(true)}
      />
      <ReasoningSheet
        visible={visible}
        onClose={() => setVisible(false)}
        title={title}
        rationale={plan?.rationale ?? summary ?? translate('ui.train.train.whyFallback')}
        generatedAt={plan?.createdAt}
        rows={[
          ...(workout ? [{ label: translate('ui.train.train.rowWorkout'), value: workout.name }] : []),
          ...(plan?.programName
            ? [{ label: translate('ui.train.train.rowProgram'), value: plan.programName }]
            : []),
          // Not read yet isn't the same as none yet.
          ...(readiness === undefined
            ? []
            : [
                {
                  label: translate('ui.train.train.rowReadiness'),
                  value:
                    score == null
                      ? translate('ui.train.train.noReadiness')
                      : translate('ui.train.train.readinessValue', {
                          score,
                          basis: basis ?? translate('ui.train.train.basedOnLogged'),
                        }),
                },
              ]),
        ]}
      />
    </>
  );
}
