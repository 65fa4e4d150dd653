import type { OrgNicheEnum } from '@corvanta/shared/src/api/valueSets/orgNicheEnum.generated';
import { nicheFromCode } from '@corvanta/shared/src/gyms/gymNiches';
import { NicheChips } from '#/features/gyms/marks/NicheChips';

interface NicheFieldProps {
  value: OrgNicheEnum;
  onChange: (niche: OrgNicheEnum) => void;
}

/** The kind of a real gym, whose record holds its code. */
export const NicheField = ({ value, onChange }: NicheFieldProps) => (
  <NicheChips
    value={nicheFromCode(value) ?? null}
    onChange={(niche) => onChange(niche.toUpperCase() as Uppercase<typeof niche>)}
  />
);
