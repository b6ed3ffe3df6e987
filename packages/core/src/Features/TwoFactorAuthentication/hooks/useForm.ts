import { useCallback, useState } from 'react';

type ErrorText = string | readonly string[];

export interface FieldDefinition {
  value: string;
  error: ErrorText;
  validate: (value: string) => boolean;
  /** Changes the typed text before it is stored. */
  transform?: (typed: string) => string;
  isValid?: boolean;
  isTouched?: boolean;
  /** Whether a password is shown as plain text. */
  isVisible?: boolean;
}
type Field = Required<Omit<FieldDefinition, 'transform'>> & Pick<FieldDefinition, 'transform'>;
type Fields<Name extends string> = Record<Name, Field>;

const begin = (definition: FieldDefinition): Field => ({
  isValid: definition.validate(definition.value),
  isTouched: false,
  isVisible: false,
  ...definition,
});

const withValue = (field: Field, value: string): Field => ({ ...field, value, isValid: field.validate(value), error: '' });

/** A new record in which some fields have changed. */
function changed<Name extends string>(fields: Fields<Name>, change: (field: Field, name: Name) => Field): Fields<Name> {
  const entries = Object.entries(fields) as [Name, Field][];
  return Object.fromEntries(entries.map(([name, field]) => [name, change(field, name)])) as Fields<Name>;
}

/** The state of a form with text fields. `definitions` is read only on the first render. */
export function useForm<Name extends string>(definitions: Record<Name, FieldDefinition>) {
  const [fields, setFields] = useState(() => changed(definitions as Fields<Name>, begin));
  const [error, setError] = useState<string>();

  const change = useCallback((name: Name, next: (field: Field) => Field) => {
    setFields((current) => ({ ...current, [name]: next(current[name]) }));
  }, []);
  const setValue = useCallback((name: Name, value: string) => change(name, (field) => withValue(field, value)), [change]);
  const setTouched = useCallback((name: Name, isTouched: boolean) => change(name, (field) => ({ ...field, isTouched })), [change]);
  const setVisible = useCallback((name: Name, isVisible: boolean) => change(name, (field) => ({ ...field, isVisible })), [change]);
  const setFieldError = useCallback((name: Name, text: ErrorText) => change(name, (field) => ({ ...field, error: text })), [change]);

  /** Fills in several fields at once, as if the user had typed them. */
  const setForm = useCallback((values: Record<string, unknown>) => {
    setFields((current) =>
      changed(current, (field, name) => {
        const value = Object.hasOwn(values, name) ? values[name] : undefined;
        return typeof value === 'string' ? { ...withValue(field, value), isTouched: true } : field;
      }),
    );
  }, []);

  /** Handles the server's error: a string for the whole form, or an object with messages for each field. */
  const onError = (reply?: unknown) => {
    if (typeof reply === 'string') {
      setFields((current) => changed(current, (field) => ({ ...field, error: '' })));
      setError(reply);
      return;
    }
    if (typeof reply !== 'object' || reply === null) {
      return;
    }
    const messages = reply as Record<string, ErrorText | undefined>;
    const isMeant = (name: string) => Boolean(messages[name]?.length);
    if (!Object.keys(fields).some(isMeant)) {
      setError(JSON.stringify(reply));
      return;
    }
    setFields((current) => changed(current, (field, name) => (isMeant(name) ? { ...field, error: messages[name] ?? '' } : field)));
  };

  const getFieldProps = (name: Name) => {
    const { value, error: fieldError, isValid, isTouched, transform } = fields[name];
    return {
      value,
      error: fieldError,
      valid: isValid,
      touched: isTouched,
      onChangeText: (typed: string) => setValue(name, transform?.(typed) ?? typed),
      onBlur: () => setTouched(name, true),
    };
  };

  return {
    setForm,
    form: {
      getField: (name: Name) => fields[name],
      setValue,
      setTouched,
      setVisible,
      setFieldError,
      isValid: Object.values<Field>(fields).every((field) => field.isValid),
      getFieldProps,
      error,
      onError,
    },
  };
}
