import { useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';
import { myProgramsQuery, programsQuery } from '../../../api/training/programs';
import { useTranslate } from '../../../i18n/useTranslate';
import { BRAND_NAME } from '../../../lib/brand';
import { PressSurface } from '../../../ui/buttons/PressSurface';
import { Card } from '../../../ui/cards/Card';
import { Icon } from '../../../ui/Icon';
import { Heading } from '../../../ui/text/Heading';
import { Text } from '../../../ui/text/Text';
import { fonts, radius, restOfLine, spacing, themed, typography, useTheme } from '../../../ui/theme/theme';
import { type BuiltInProgram, QUVERA_PROGRAMS, withoutBrand } from './quveraPrograms';

type QuveraProgramsSectionProps = { onOpenProgram: (programId: string) => void };

/** Our own programmes; one that the server doesn't offer this member can only be read about. */
export function QuveraProgramsSection({ onOpenProgram }: QuveraProgramsSectionProps) {
  const styles = useStyles();
  const translate = useTranslate();
  const { data: catalogue = [] } = useQuery(programsQuery());
  const { data: mine = [] } = useQuery(myProgramsQuery());
  const isAvailable = (programId: string) =>
    catalogue.some(({ id }) => id === programId) || mine.some(({ program }) => program.id === programId);
  return (
    <View style={styles.section}>
      <Heading size="section">
        {translate('ui.components.quveraProgramsSection.title', { brand: BRAND_NAME })}
      </Heading>
      {QUVERA_PROGRAMS.map((program) => (
        <ProgramCard
          key={program.key}
          program={program}
          onOpen={isAvailable(program.programId) ? () => onOpenProgram(program.programId) : undefined}
        />
      ))}
    </View>
  );
}

function ProgramCard({ program, onOpen }: { program: BuiltInProgram; onOpen?: () => void }) {
  const { colors } = useTheme();
  const styles = useStyles();
  const translate = useTranslate();
  const { icon, name, duration, goal } = program;
  const forWhom = translate('ui.components.quveraProgramsSection.forWhom', { forWhom: program.forWhom });
  const viewProgram = translate('ui.components.quveraProgramsSection.viewProgram');
  const label = [name, duration, forWhom, goal].join(', ');
  const content = (
    <>
      <View style={styles.tile}>
        <Icon name={icon} size={20} color={colors.accentText} />
      </View>
      <View style={styles.lines}>
        <View style={styles.heading}>
          <Text style={styles.name}>{withoutBrand(name)}</Text>
          <View style={styles.chip}>
            <Text style={styles.duration}>{duration}</Text>
          </View>
        </View>
        <Text style={styles.goal}>{goal}</Text>
        <Text style={styles.forWhom}>{forWhom}</Text>
        {onOpen && (
          <View style={styles.more}>
            <Text style={styles.moreLabel}>{viewProgram}</Text>
            <Icon name="chevron-right" size={16} color={colors.accentText} />
          </View>
        )}
      </View>
    </>
  );
  if (!onOpen) {
    return (
      <Card accessible aria-label={label} style={styles.card}>
        {content}
      </Card>
    );
  }
  return (
    <PressSurface
      aria-label={label}
      accessibilityHint={viewProgram}
      onPress={onOpen}
      radius={radius.card}
      pressedOpacity={0.85}
      style={styles.button}
      contentStyle={styles.card}
    >
      {content}
    </PressSurface>
  );
}

const useStyles = themed((colors) =>
  StyleSheet.create({
    section: { gap: spacing.md },
    button: { backgroundColor: colors.surface },
    card: { flexDirection: 'row', gap: 12, padding: spacing.md },
    tile: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: radius.md,
      backgroundColor: colors.accentSoft,
    },
    lines: { flex: 1, gap: spacing.xs },
    heading: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: spacing.xs },
    name: { ...typography.h3, ...restOfLine, color: colors.textPrimary },
    chip: {
      paddingHorizontal: 10,
      paddingVertical: 3,
      borderRadius: radius.pill,
      backgroundColor: colors.accentSoft,
    },
    duration: { ...typography.caption, fontFamily: fonts.bodySemi, color: colors.accentText },
    goal: { ...typography.bodySmall, color: colors.textSecondary },
    forWhom: { ...typography.meta, color: colors.textMuted },
    more: { flexDirection: 'row', alignItems: 'center', gap: 2, marginTop: spacing.xs },
    moreLabel: { fontFamily: fonts.bodySemi, fontSize: 14, color: colors.accentText },
  }),
);
