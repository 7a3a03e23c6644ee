/** A region of any of the four levels: province, city, area, street. */
export interface Region {
  id: number
  name: string
  /** How many regions lie in it. */
  snum: number
}

export interface City {
  id: number
  name: string
}

export interface Province {
  name?: string
  value: number
  label: string
}
