export { CheckBox, type CheckBoxProps } from './CheckBox';
export { CheckRow, type CheckRowProps } from './CheckRow';
export { CustomDateTimePicker, type CustomDateTimePickerProps, type DateTimePickerHandle } from './datePicker/CustomDateTimePicker';
export { DatePickerRow, type DatePickerRowProps } from './datePicker/DatePickerRow';
export { ProgressBar, type ProgressBarProps } from './ProgressBar';
export { Rating, type RatingProps } from './Rating';
export { Slider, type SliderProps } from './Slider';
export { Switch } from './Switch';
export { Wheel, type WheelProps } from './Wheel';
