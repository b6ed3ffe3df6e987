import { TestIds } from '@kelvo/questionnaire/inputs';

import { type LabValue } from '../../../Api';
import { useFormatMessage } from '../../../Language';
import { Dropdown, type DropdownOption } from '../../../UI/forms';

const optionsFrom = (...units: string[]) => units.map((unit) => ({ value: unit, text: unit }));

/** The first unit of each list is selected by default. */
const units: Record<LabValue, readonly DropdownOption[]> = {
  crp: optionsFrom('mg/l', 'mg/dl'),
  calprotectin: optionsFrom('µg/g', 'mg/kg'),
};

interface UnitsDropdownProps {
  value?: string;
  type?: LabValue;
  /** Also called with the default unit when the input mounts. Pass a stable function: each new one is called again. */
  onChange: (unit: string) => void;
}

export function UnitsDropdown({ value, type = 'crp', onChange }: UnitsDropdownProps) {
  const formatMessage = useFormatMessage();
  const options = units[type in units ? type : 'crp']; // a newer server may ask for an unknown laboratory value
  return (
    <Dropdown
      testID={TestIds.unitesDropDown}
      accessibilityLabel={formatMessage({ id: 'disease.monitoring.question.unit' })}
      optionTestID={TestIds.unitesDropDownOption}
      optionAccessibilityLabel={String}
      options={options}
      value={value || options[0]?.value}
      onChange={onChange}
    />
  );
}
