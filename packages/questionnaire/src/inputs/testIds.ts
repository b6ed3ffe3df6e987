/** Shared by all inputs that ask the user something. The functions append what distinguishes a control from the others. */
export const TestIds = {
  checkboxYes: 'checkbox_yes',
  checkboxNo: 'checkbox_no',
  checkboxChoice: (label: string) => `checkbox_${label}`,
  textChoice: (id: string | number) => `choice_${id}`,
  dateInput: 'date_input',
  decimalInput: 'decimal_input',
  unitesDropDown: 'units_dropdown',
  unitesDropDownOption: (unit: string) => `units_dropdown_option_${unit}`,
  integerInput: 'integer_input',
};
