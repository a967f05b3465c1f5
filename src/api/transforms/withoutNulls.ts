/** Takes `null` for a member that is missing, so that readers' defaults hold. Changes the given record itself. */
export const withoutNulls = <Value extends object>(value: Value): Value => {
  const members = value as Record<string, unknown>;
  for (const name in members) {
    const member = members[name];
    if (member === null) members[name] = undefined;
    else if (typeof member === 'object') withoutNulls(member as object);
  }
  return value;
};
