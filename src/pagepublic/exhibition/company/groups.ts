const SIDE_BY_SIDE = 3

/** As many as stand side by side. */
export const inGroups = <Entry>(entries: Entry[]) =>
  Array.from({ length: Math.ceil(entries.length / SIDE_BY_SIDE) }, (_, group) =>
    entries.slice(group * SIDE_BY_SIDE, (group + 1) * SIDE_BY_SIDE),
  )
