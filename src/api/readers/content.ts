/*
 * Fills the gaps in sharing texts, version notes, help and documents. Missing texts become blank,
 * so pages can show them without a check.
 */
import type { ShareConfig, VersionArticle } from '../records/content'
import type { HelpArticle, HelpCategory } from '../records/help'
import type { DocumentRow } from '../records/search'
import { fill, type Empty } from './fill'

// What shared pages, help and documents say where the server says nothing.

const sharing: Empty<ShareConfig> = { share_title: '', share_title_o: '', share_content: '', share_tupian: '' }
const version: Empty<VersionArticle> = { title: '', date: '', thumb_synopsis: '' }
/**
 * A category without a picture gets the local placeholder, as a blank address would load nothing.
 */
const category: Empty<HelpCategory> = { title: '', image: '/static/missing.svg' }
const file: Empty<DocumentRow> = { title: '', create_time: '', url: '' }

export const readSharing = (record: ShareConfig) => fill(record, sharing)
export const readVersion = (row: VersionArticle) => fill(row, version)
export const readHelpCategory = (row: HelpCategory) => fill(row, category)
/**
 * Its pattern is one field, so it is written in place.
 */
export const readHelpArticle = (row: HelpArticle) => fill(row, { title: '' })
export const readFile = (row: DocumentRow) => fill(row, file)
